import type { Page } from '@playwright/test'
import { button } from '../button'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'

const GROUP = 'solo-stroller'
const question = (page: Page) => page.getByRole('dialog', { name: 'Join Solo Stroller?' })
const guidelines = (page: Page) => page.getByRole('dialog', { name: 'Solo Stroller', exact: true })
const inWheel = (page: Page) => page.locator(`[data-club-id=${GROUP}]`)

/** Answers both questions, which show one at a time, and expects that neither is asked again. */
async function join(page: Page) {
  await expect(question(page)).toBeVisible()
  await expect(guidelines(page)).toHaveCount(0)
  await button(page, 'Join').click()
  // People can answer without scrolling.
  await expect(button(guidelines(page), 'No thanks')).toBeInViewport({ ratio: 1 })
  await button(page, 'I UNDERSTAND AND AGREE').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

/**
 * Expects that a late response doesn't lead people away from their messages, and that they then find their first group.
 */
async function answerBehind(page: Page, operation: string, release: () => void) {
  const answer = page.waitForResponse(
    (response) => response.request().postData()?.includes(operation) === true,
  )
  release()
  await answer
  await page.waitForTimeout(300)
  await expect(page).toHaveURL(/\/messages/)
  await page.getByRole('link', { name: 'Groups' }).click()
  await expect(page.getByText(/^313 members/)).toBeVisible()
}

journey(
  'somebody joins by a link, agrees, leaves and joins again: each question comes once each time',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/503/, /something went wrong/)
    backend.control.answer('JoinClubMutation', { status: 503 })
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
    // The first try fails, and the question stays.
    await button(page, 'Join').click()
    await expect(question(page).getByRole('alert')).toBeVisible()
    await join(page)
    await expect(page.getByText(/^2 members · /)).toBeVisible()
    await expect(inWheel(page)).toHaveAttribute('aria-current', 'true')
    await expect(inWheel(page)).toBeInViewport({ ratio: 1 })
    const getAnswers = () => JSON.stringify(backend.control.getReceived('UpdateInteractionHistoryMutation'))
    await expect.poll(getAnswers).toContain(`clubGuidelineSeen:${GROUP}`)
    await page.reload()
    await expect(page.getByText(/^2 members · /)).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)

    await button(page, 'Solo Stroller').last().click()
    await button(page, 'Leave Group').click()
    const leaving = page.getByRole('dialog', { name: 'Leave this Group?' })
    backend.control.answer('LeaveClubMutation', { status: 503 })
    await button(leaving, 'Leave').click()
    await expect(leaving.getByRole('alert')).toHaveText(/went wrong/)
    await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
    const group = backend.data.clubs.find(({ id }) => id === GROUP)!
    group.isPrivate = true
    await button(leaving, 'Leave').click()
    await expect(inWheel(page)).toHaveCount(0)
    await expect(page).toHaveURL(/clubId=(?!solo)/)
    await expect(page.getByText(/^313 members/)).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    group.isPrivate = false

    await page.goto(`/clubs?clubId=${GROUP}`)
    await join(page)
    await expect(inWheel(page)).toHaveAttribute('aria-current', 'true')
  },
)

for (const [name, path, content] of [
  ['a channel', `${GROUP}-general`, '#General'],
  ['the meetups', 'feed', 'Meetups'],
] as const) {
  journey(`a link to ${name} of a group asks to join first, then shows it`, async ({ page, backend }) => {
    await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), `/clubs/${GROUP}/${path}`)
    await join(page)
    await expect(page).toHaveURL(`/clubs/${GROUP}/${path}`)
    await expect(page.getByRole('heading', { name: content, exact: true })).toBeVisible()
    await button(page, 'Back').click()
    await expect(page.getByText(/^2 members · /)).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })
}

journey('whoever does not want to join, or to agree, is led out of the group', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), `/clubs/${GROUP}/${GROUP}-general`)
  await button(page, 'No thanks').click()
  await expect(page).toHaveURL('/clubs')
  await expect(page.getByRole('heading', { name: 'Welcome to Groups' })).toBeVisible()
  await expect(page.getByText('Solo Stroller')).toHaveCount(0)
})

journey(
  'if somebody has left the group they last looked at on another device, they find their first one, unless they have moved on',
  async ({ page, backend }) => {
    const openGroups = () => openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/clubs')
    await openGroups()
    await button(page, 'Museum Mile').click()
    await expect(page.getByText(/^143 members/)).toBeVisible()
    const group = backend.data.clubs.find(({ id }) => id === 'museum-mile')!
    group.memberIds = group.memberIds.filter((id) => id !== 'bruno')

    const release = backend.control.hold('ClubQR_Query')
    await openGroups()
    await expect(button(page, 'Portal Keepers')).toBeVisible()
    await page.getByRole('link', { name: 'Messages' }).click()
    const messages = page.getByRole('heading', { name: 'Messages', exact: true })
    await expect(messages).toBeVisible()
    await answerBehind(page, 'ClubQR_Query', release)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)

journey(
  'a late response to leaving a group leads nobody away from where they are',
  async ({ page, backend }) => {
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/clubs?clubId=museum-mile')
    await page.getByRole('heading').getByRole('button', { name: 'Museum Mile' }).click()
    await button(page, 'Leave Group').click()
    const release = backend.control.hold('LeaveClubMutation')
    await button(page, 'Leave').click()
    await button(page, 'Cancel').click()
    await page.keyboard.press('Escape')
    await page.getByRole('link', { name: 'Messages' }).click()
    await answerBehind(page, 'LeaveClubMutation', release)
    await expect(button(page, 'Museum Mile')).toHaveCount(0)
  },
)

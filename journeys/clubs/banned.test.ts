import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { sendMutation } from '../../backend/graphql/sendMutation'
import { awaitToast } from '../awaitToast'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { OFFLINE_ERRORS } from '../OFFLINE_ERRORS'
import { openOnPhone, phoneOf, pressBack, tapPush } from '../simulated'

const NEXT = '/clubs?clubId=beacon-lighters'
const inWheel = (page: Page, clubId: string) => page.locator(`[data-club-id=${clubId}]`)

const ban = (backend: Backend, clubId: string, as = 'ada') =>
  sendMutation(backend, as, 'banUser', { clubId, userId: 'bruno', reason: '' })

const notice = (page: Page) => page.getByRole('dialog', { name: 'You have been banned from this group' })

journey(
  'whoever is banned while deep in a group’s menu is told, led out and not let in again',
  async ({ page, backend }) => {
    const group = 'riverside-raiders'
    await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/clubs')
    await button(page, 'Riverside Raiders').click()
    await page.getByText('214 members').waitFor()
    await button(page, 'Riverside Raiders').last().click()
    await button(page, 'Notifications').click()
    await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible()
    await expectSubscribed(backend, 'bruno', `club-${group}`)

    await ban(backend, group)
    await expect(notice(page)).toContainText('Riverside Raiders')
    await expect(page.getByRole('dialog')).toHaveCount(1)
    await button(page, 'OK').click()
    await expect(page).toHaveURL(NEXT)
    await expect(inWheel(page, 'beacon-lighters')).toHaveAttribute('aria-current', 'true')
    await expect(inWheel(page, group)).toHaveCount(0)
    await expect(page.getByRole('dialog')).toHaveCount(0)

    await pressBack(page)
    await expect(page).toHaveURL(NEXT)
    await page.reload()
    await expect(inWheel(page, 'beacon-lighters')).toBeVisible()
    await expect(inWheel(page, group)).toHaveCount(0)
    for (const address of [
      `/clubs?clubId=${group}`,
      `/clubs/${group}/feed`,
      `/clubs/${group}/${group}-general`,
    ]) {
      await page.goto(address, { waitUntil: 'commit' })
      await awaitToast(page, 'You cannot join this group at this time.')
      await expect(page).toHaveURL(NEXT)
    }
  },
)

journey('a ban is announced on another tab, which stays where it is', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/clubs?clubId=market-marathon')
  await expectSubscribed(backend, 'bruno', 'club-market-marathon')
  await page.getByRole('link', { name: 'Messages' }).click()
  await ban(backend, 'market-marathon')
  await expect(notice(page)).toContainText('Market Marathon')
  await button(page, 'OK').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page).toHaveURL('/messages')
  await page.getByRole('link', { name: 'Groups' }).click()
  await expect(page).toHaveURL(NEXT)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await pressBack(page)
  await expect(page).toHaveURL('/messages')
})

journey('somebody whose ban was a mistake gets back into the group at once', async ({ page, backend }) => {
  const group = 'market-marathon'
  await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${group}`)
  await expectSubscribed(backend, 'bruno', `club-${group}`)
  await page.getByRole('link', { name: 'Messages' }).click()
  await button(page, 'Ada Fernsby').click()
  await ban(backend, group)
  await button(page, 'OK').click()
  await sendMutation(backend, 'ada', 'unbanUser', { clubId: group, userId: 'bruno' })
  const invitation = { clubId: group, recipientId: 'bruno', viaDirectMessage: true }
  await sendMutation(backend, 'ada', 'inviteToClub', invitation)
  await button(page, 'Join Group').click()
  await expect(button(page, 'Join Group')).toHaveCount(0)
  await button(page.getByRole('log'), 'Market Marathon').click()
  await expect(page.getByText('2,498 members ·')).toBeVisible()
  await expect(page).toHaveURL(`/clubs?clubId=${group}`)
})

journey('a group that has refused somebody can let them in later', async ({ page, backend }) => {
  const group = 'market-marathon'
  await ban(backend, group)
  await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), NEXT)
  await expect(page.getByText('313 members')).toBeVisible()
  await tapPush(page, `/clubs?clubId=${group}`)
  await awaitToast(page, 'You cannot join this group at this time.')
  await expect(page).toHaveURL(NEXT)

  await sendMutation(backend, 'ada', 'unbanUser', { clubId: group, userId: 'bruno' })
  backend.control.answer('ClubQR_Query', { after: 300, times: 9 })
  await tapPush(page, `/clubs?clubId=${group}`)
  await expect(page.getByRole('dialog', { name: 'Join Market Marathon?' })).toBeVisible()
})

journey(
  'somebody who was offline when their only group banned them is told later, and welcomed to others',
  async ({ page, context, backend, expectedErrors }) => {
    expectedErrors.push(/WebSocket/, ...OFFLINE_ERRORS)
    for (const club of backend.data.clubs) {
      if (club.name !== 'Riverside Raiders') club.memberIds = club.memberIds.filter((id) => id !== 'bruno')
    }
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/clubs')
    await expectSubscribed(backend, 'bruno', 'club-riverside-raiders')
    await context.setOffline(true)
    backend.control.disturbConnections({ close: true })
    await ban(backend, 'riverside-raiders')
    await context.setOffline(false)
    await expect(notice(page)).toBeVisible()
    await button(page, 'OK').click()
    await expect(page.getByRole('heading', { name: 'Welcome to Groups' })).toBeVisible()
    await expect(page).toHaveURL('/clubs')
    await page.reload()
    await expect(page.getByRole('heading', { name: 'Welcome to Groups' })).toBeVisible()
  },
)

journey(
  'a private group reveals nothing more to somebody it has banned',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/brought no data/)
    const group = backend.data.clubs.find(({ id }) => id === 'solo-stroller')!
    Object.assign(group, { isPrivate: true, memberIds: ['greta', 'bruno'] })
    const channel = '/clubs/solo-stroller/solo-stroller-general'
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), channel)
    await button(page, 'I UNDERSTAND AND AGREE').click()
    await expectSubscribed(backend, 'bruno', `club-${group.id}`)
    await ban(backend, group.id, 'greta')
    await expect(notice(page)).toContainText(group.name)
    await button(page, 'OK').click()
    await expect(page).toHaveURL(NEXT)
    await expect(inWheel(page, group.id)).toHaveCount(0)

    await page.goto(channel)
    await button(page, 'Back to Groups').click()
    await expect(page).toHaveURL(NEXT)
    await expect(page.getByText('313 members')).toBeVisible()
    await expect(page.getByText(group.name)).toHaveCount(0)
  },
)

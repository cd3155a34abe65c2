import type { Page } from '@playwright/test'
import { topicsOfChannel } from '../../backend/chat/topicsOfChannel'
import { awaitToast } from '../awaitToast'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { moveByKeyboard } from '../moveByKeyboard'
import { touchDown } from '../touch'
import { untilDrawn } from '../untilDrawn'

const RAIDERS = 'riverside-raiders'
const ORDER = 'OrderClubChannelsMutation'

const row = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

const readHandles = (page: Page) =>
  page
    .getByRole('button', { name: /^Move / })
    .evaluateAll((handles) => handles.map(({ ariaLabel }) => ariaLabel))

const readRows = (page: Page) =>
  page.getByRole('button', { name: /^(General|Meetups|Raids|Announcements)$/ }).allTextContents()

/** Moves one of three rows down by keyboard. */
async function moveDown(page: Page, name: string, to: number) {
  await row(page, `Move ${name}`).focus()
  await moveByKeyboard(page, name, 'ArrowDown', `number ${to} of 3`)
}

journey.use({ hasTouch: true, viewport: { width: 390, height: 844 } })

journey('each of a group’s channels shows what is new in it', async ({ page, backend, openApp }) => {
  backend.control.changePerson('ada', { unreadMentions: { [`${RAIDERS}-announcements`]: 150 } })
  await page.addInitScript(
    (id) => localStorage.setItem('TextChannelStore', JSON.stringify({ [id]: true })),
    `${RAIDERS}-raids`,
  )
  await openApp(`/clubs?clubId=${RAIDERS}`)
  await expect(row(page, 'General').locator('span')).toHaveCSS('font-weight', '500')
  await expect(row(page, 'Announcements').locator('span')).toHaveCSS('font-weight', '700')
  await expect(page.getByText('99+')).toBeVisible()
  await expect(row(page, 'Raids (under review)')).toBeVisible()

  await expectSubscribed(backend, 'ada', topicsOfChannel(`${RAIDERS}-general`).chatV2TopicId)
  backend.control.say('bruno', `${RAIDERS}-general`, 'Who is coming?')
  await expect(row(page, 'General').locator('span')).toHaveCSS('font-weight', '700')
  await row(page, 'General').tap()
  await expect(page.getByText('Who is coming?')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).tap()
  await expect(row(page, 'General').locator('span')).toHaveCSS('font-weight', '500')
})

journey(
  'a new channel says what is wrong with its name, then shows for everybody',
  async ({ page, backend, openApp, openSecondPage, expectedErrors }) => {
    expectedErrors.push(/name is refused/, /504/, /something went wrong/)
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const bruno = await openSecondPage({ as: 'bruno' })
    await bruno.goto(`/clubs?clubId=${RAIDERS}`)
    await expect(row(bruno, 'General')).toBeVisible()
    await expect(bruno.getByRole('button', { name: 'Create Text Channel' })).toHaveCount(0)
    await expectSubscribed(backend, 'bruno', `club-${RAIDERS}`)

    await openApp(`/clubs?clubId=${RAIDERS}`)
    await row(page, 'Create Text Channel').tap()
    const field = page.getByRole('textbox', { name: 'TEXT CHANNEL NAME' })
    const create = row(page, 'Create text channel')
    await field.fill('my photos')
    await untilDrawn(page)
    await field.press('Enter')
    await expect(page.getByText('must not contain spaces')).toBeVisible()
    await field.fill('stupid')
    await expect(page.getByText('must not contain spaces')).toHaveCount(0)
    await create.tap()
    await expect(page.getByText('3-30 characters long')).toBeVisible()

    // The channel is created, but the response gets lost.
    backend.control.answer('CreateChannelMutation', { isDone: true, status: 504 })
    await field.fill('photos')
    const failure = awaitToast(page, 'something went wrong')
    await create.tap()
    await failure
    await create.tap()
    await expect(field).toHaveCount(0)
    await expect(row(page, 'photos')).toHaveCount(1)
    await expect(row(bruno, 'photos')).toHaveCount(1)
  },
)

journey(
  'channels are put in order by finger and by keyboard, and the last order stays',
  async ({ page, backend, openApp, openSecondPage, expectedErrors }) => {
    backend.control.changePerson('ada', { featureFlags: ['reorder_channels'] })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const bruno = await openSecondPage({ as: 'bruno' })
    await bruno.goto(`/clubs?clubId=${RAIDERS}`)
    await expectSubscribed(backend, 'bruno', `club-${RAIDERS}`)
    await openApp(`/clubs?clubId=${RAIDERS}`)
    await expect(row(page, 'General')).toBeVisible()
    // The first button with this name is in the wheel.
    await row(page, 'Riverside Raiders').last().tap()
    await row(page, 'Manage Channels').tap()

    const release = backend.control.hold(ORDER)
    const finger = await touchDown(row(page, 'Move Announcements'), [20, 20])
    // Moving sideways must not close the page.
    await finger.move(140, -120)
    await expect(page.getByText('Announcements: number 1 of 3')).toBeAttached()
    await finger.lift()
    await expect.poll(() => readHandles(page)).toEqual(['Move Announcements', 'Move General', 'Move Raids'])
    await moveDown(page, 'General', 3)
    const order = ['Announcements', 'Raids', 'General']
    await expect.poll(() => readHandles(page)).toEqual(order.map((name) => `Move ${name}`))
    await expect.poll(() => backend.control.getReceived(ORDER)).toHaveLength(1)
    release()

    // The row that leads to the meetups comes first.
    await expect.poll(() => readRows(bruno)).toEqual(['Meetups', ...order])

    expectedErrors.push(/500/, /something went wrong/)
    backend.control.answer(ORDER, { status: 500 })
    const failure = awaitToast(page, 'something went wrong')
    await moveDown(page, 'Announcements', 2)
    await failure
    await expect.poll(() => readHandles(page)).toEqual(['Move Raids', 'Move Announcements', 'Move General'])
    // It is sent again once the network is back.
    await page.evaluate(() => window.dispatchEvent(new Event('online')))
    const lastOrder = ['Meetups', 'Raids', 'Announcements', 'General']
    await expect.poll(() => readRows(bruno)).toEqual(lastOrder)
    await page.reload()
    await expect.poll(() => readRows(page)).toEqual(lastOrder)
  },
)

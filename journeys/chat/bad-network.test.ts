import type { Page } from '@playwright/test'
import { talkAs } from '../../testing/talkAs'
import { button } from '../button'
import { expectLandingPage } from '../expectLandingPage'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from '../journey'

const CHANNEL = 'ada-bruno'
const LOST_NETWORK = [
  /went wrong/,
  /brought no data/,
  /ERR_INTERNET_DISCONNECTED/,
  /Failed to fetch/,
  /WebSocket/,
  /PushGateway/,
]

/** The server ids of the messages that somebody sees. Unsent messages have none. */
const readMessages = (page: Page) =>
  page
    .getByRole('log')
    .locator('[data-message-element-id]')
    .evaluateAll((rows) => rows.map((row) => (row as HTMLElement).dataset.messageId))

const write = async (page: Page, text: string) => {
  const field = page.getByRole('textbox', { name: /^Message/ })
  // Until the editor has loaded, there is a simpler field.
  await expect(field).toHaveAttribute('contenteditable')
  await field.fill(text)
  // For a second after another message, the button does nothing.
  await expect(async () => {
    await button(page, 'Send').click()
    await expect(page.getByRole('log').getByText(text, { exact: true })).toBeVisible({ timeout: 300 })
  }).toPass()
}

journey(
  'two people end up with the same messages, although the network drops twice and loses a response',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage, expectedErrors }) => {
    expectedErrors.push(...LOST_NETWORK, /504/)
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const other = await openSecondPage({ as: 'bruno' })
    await Promise.all([openApp(getDmChannelPath(CHANNEL)), other.goto(getDmChannelPath(CHANNEL))])
    const known = backend.data.messages.get(CHANNEL)
    const expectSame = () =>
      expect(async () => {
        const ids = known.map(({ messageId }) => messageId)
        expect(await Promise.all([page, other].map(readMessages))).toEqual([ids, ids])
      }).toPass({ timeout: 20_000 })
    await expectSame()
    // Their other devices.
    const [ada, bruno] = ['ada', 'bruno'].map((person) => talkAs(person, backend, CHANNEL))
    const findId = (text: string) => known.find(({ content }) => content === text)!.messageId

    backend.control.answer('SendDirectMessageMutation', { status: 504, isDone: true })
    await Promise.all([write(page, 'Ada one'), write(other, 'Bruno one')])
    await Promise.all([write(page, 'Ada two'), write(other, 'Bruno two')])
    ada!.say('Ada by phone')
    await expectSame()

    await page.context().setOffline(true)
    backend.control.disturbConnections({ person: 'ada', isSilent: true })
    await write(page, 'Ada in the tunnel')
    await write(other, 'Where are you?')
    await bruno!.edit(findId('Bruno one'), 'Bruno one, changed')
    await ada!.remove(findId('Ada two'))
    // Once the network is back, the app gives up its silent connection by itself.
    await page.context().setOffline(false)
    await expectSame()

    backend.control.disturbConnections({ isSilent: true })
    await Promise.all([write(page, 'Ada is back'), write(other, 'Good')])
    await bruno!.remove(findId('Bruno two'))
    await ada!.edit(findId('Ada one'), 'Ada one, changed')
    backend.control.disturbConnections({ close: true })
    await expectSame()

    for (const reader of [page, other]) {
      for (const text of ['Ada one, changed', 'Bruno one, changed', 'Ada in the tunnel', 'Good'])
        await expect(reader.getByText(text, { exact: true })).toHaveCount(1)
    }
    expect(known.map(({ content }) => content)).not.toContain('Ada two')
  },
)

journey(
  'messages written without a network are still there when somebody comes back, and are sent once it returns',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, expectedErrors }) => {
    expectedErrors.push(...LOST_NETWORK)
    await openApp('/messages')
    const open = () => button(page, /Bruno Okafor/).click()
    await open()
    await expect(page.getByText(/^You have to join us/)).toBeVisible()
    await page.context().setOffline(true)
    await write(page, 'In the tunnel')
    await expect(button(page, 'Send again')).toBeVisible()
    await button(page, 'Back').click()
    await open()
    await expect(page.getByText('In the tunnel')).toBeInViewport()
    await write(page, 'Still there')
    // The network is back a moment before the browser says so. A message that was only just being sent would overtake
    // the first one.
    await expect(button(page, 'Send again')).toHaveCount(2)
    await page.context().setOffline(false)
    await expect(button(page, 'Send again')).toHaveCount(0)
    const getNewest = () => backend.data.messages.get(CHANNEL).slice(-2)
    await expect
      .poll(() => getNewest().map(({ content }) => content))
      .toEqual(['In the tunnel', 'Still there'])
    await expect
      .poll(async () => (await readMessages(page)).slice(-2))
      .toEqual(getNewest().map(({ messageId }) => messageId))
  },
)

journey(
  'messages written without a network outlast the app and the session, until somebody logs out',
  async ({ page, backend, openApp, signIn, expectedErrors }) => {
    journey.slow()
    expectedErrors.push(...LOST_NETWORK, /401/, /session has ended/, /push gateway/)
    await openApp(getDmChannelPath(CHANNEL))
    await expect(page.getByText(/^You have to join us/)).toBeVisible()
    await page.context().setOffline(true)
    await write(page, 'In the tunnel')
    await expect(button(page, 'Send again')).toBeVisible()
    const field = page.getByRole('textbox', { name: /^Message/ })
    await field.fill('Half a thought')
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Add photo').click()
    await (await chooser).setFiles({
      name: 'here.png',
      mimeType: 'image/png',
      buffer: await page.screenshot(),
    })
    await expect(button(page, 'Remove')).toBeVisible()
    backend.control.endSessions('ada')
    await page.context().setOffline(false)
    await expectLandingPage(page)
    await expect(page.getByText("You've been signed out")).toBeVisible()

    await signIn('ada')
    await page.goto(getDmChannelPath(CHANNEL))
    await expect(field).toHaveText('Half a thought')
    await expect(button(page, 'Remove')).toBeVisible()
    await expect.poll(() => backend.data.messages.get(CHANNEL).at(-1)!.content).toBe('In the tunnel')
    await expect(page.getByText('In the tunnel', { exact: true })).toHaveCount(1)

    await page.goto('/user/settings')
    await button(page, 'Log Out').click()
    await button(page, 'Log out').click()
    await expectLandingPage(page)
    const isKept = () => page.evaluate(() => JSON.stringify(localStorage).includes('Half a thought'))
    expect(await isKept()).toBe(false)
  },
)

/** How many messages and drafts have pictures on the device. */
const countKept = (page: Page) =>
  page.evaluate(async () => {
    const settle = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve) => {
        request.onsuccess = () => resolve(request.result)
      })
    const database = await settle(indexedDB.open('unsentPictures'))
    const count = await settle(database.transaction('unsentPictures').objectStore('unsentPictures').count())
    database.close()
    return count
  })

/** Sends a photo that doesn't arrive, in the open conversation. */
async function sendLostPhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Add photo').click()
  const buffer = await page.screenshot()
  await (await chooser).setFiles({ name: 'here.png', mimeType: 'image/png', buffer })
  await expect(button(page, 'Remove')).toBeVisible()
  await page.route(/graphql/, (route) =>
    route.request().postData()?.includes('mutation SendDirectMessage')
      ? route.abort('internetdisconnected')
      : route.fallback(),
  )
  await button(page, 'Send').click()
  await expect(button(page, 'Send again')).toBeVisible()
  expect(await countKept(page)).toBe(1)
}

journey(
  'a photo that had not arrived when the app was closed arrives after the next start, whichever page that opens',
  async ({ page, backend, openApp, expectedErrors }) => {
    expectedErrors.push(...LOST_NETWORK)
    await openApp(getDmChannelPath(CHANNEL))
    await sendLostPhoto(page)
    await page.unrouteAll()
    await page.goto('/user/settings')
    await expect.poll(() => backend.data.messages.get(CHANNEL).at(-1)!.attachments).toHaveLength(1)
    await expect.poll(() => countKept(page)).toBe(0)
  },
)

journey(
  'a photo that never arrived is gone from the device after a logout',
  async ({ page, openApp, expectedErrors }) => {
    expectedErrors.push(...LOST_NETWORK)
    await openApp(getDmChannelPath(CHANNEL))
    await sendLostPhoto(page)
    await page.goto('/user/settings')
    await button(page, 'Log Out').click()
    await button(page, 'Log out').click()
    await expectLandingPage(page)
    expect(await countKept(page)).toBe(0)
  },
)

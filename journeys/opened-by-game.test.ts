import type { Page } from '@playwright/test'
import type { HostGame } from '../backend/simulated/game/hostGames'
import { button } from './button'
import { expectTitle } from './expectTitle'
import { expect, journey } from './journey'
import { openWithoutHistory } from './openWithoutHistory'
import { expectGame, openInGame, pressBack, simulatedPath, tapPush } from './simulated'

const dialogs = (page: Page) => page.locator('[role=dialog]:not([inert])')

journey('people who may not play read why without the backend, then return to the game', async ({ page }) => {
  const questions: string[] = []
  page.on('request', (request) => {
    if (/graphql|config/.test(request.url())) questions.push(request.url())
  })
  await openInGame(page, 'MRL', {}, '/embed/punishment?isSuspended=4070908800&reasons=SPAM')
  await expect(dialogs(page)).toContainText('You can use your account again on Jan 1, 2099.')
  await pressBack(page)
  await expect(dialogs(page)).toHaveCount(0)
  await expect(page).toHaveURL('/embed/punishment')
  await expect(page.getByText('Access Denied')).toBeVisible()
  await button(page, 'Back to Game').click()
  await expectGame(page)

  await openInGame(page, 'GRIMH', {}, '/embed/nowhere')
  await expect(page.getByText("This page isn't available")).toBeVisible()
  await button(page, 'Back to Game').click()
  await expectGame(page)
  expect(questions).toEqual([])
})

journey('pages over a meetup close one by one, and then the game is back', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'GRIMH', {}, '/experience/meetup/harbour-walk')
  const meetup = dialogs(page).first()

  await button(meetup, 'More options').click()
  await button(page, 'Share').click()
  await page.getByText('Lunch break').click()
  await button(page, 'Send').click()
  await expect(page.getByText('Shared!')).toBeVisible()
  await expect(dialogs(page)).toHaveCount(1)
  // The group has its own page.
  await button(meetup, /Harbour Hunters/).click()
  await expect(page).toHaveURL(/\/experience\/meetup\/harbour-walk/)

  await button(meetup, /Going/).click()
  await page.getByText('Amina Adeyemi').click()
  await expect(page.getByText('@amina-adeyemi').last()).toBeInViewport()
  await expect(button(page, 'Message')).toHaveCount(0)
  for (const left of [2, 1]) {
    await pressBack(page)
    await expect(dialogs(page)).toHaveCount(left)
  }
  await pressBack(page)
  await expectGame(page)
})

journey(
  'players see their own messages, whoever used the app before them',
  async ({ page, backend, signIn }) => {
    await signIn('bruno')
    const { sessionToken, csrfToken } = backend.control.openSession('mila')
    const state = encodeURIComponent(btoa(JSON.stringify({ CsrfToken: csrfToken })))
    await openInGame(page, 'OBRINTH', {}, `/messages?token=${sessionToken}&state=${state}`)
    await expect(page.getByText('Bakery breakfast')).toBeVisible()
    await expect(dialogs(page)).toHaveCount(0)
  },
)

journey('from a meetup, a notification of the game leads to the conversation', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'OBRINTH', {}, '/experience/meetup/harbour-walk')
  await expect(dialogs(page)).toContainText('Harbour walk')
  await tapPush(page, '/messages/channel/ada-bruno')
  await expectTitle(page, 'Bruno Okafor')
  await expect(dialogs(page)).toHaveCount(0)
  expect(await page.evaluate(() => window.simulatedGame!.isOpen)).toBe(true)
})

journey(
  'a message still arrives if the game closes the app while it is being sent',
  async ({ page, backend, signIn }) => {
    await signIn('ada')
    await openInGame(page, 'OBRINTH', {}, '/messages/channel/ada-bruno')
    const field = page.getByRole('textbox', { name: 'Message Bruno Okafor' })
    await expect(field).toHaveAttribute('contenteditable')
    await field.fill('On my way')
    const release = backend.control.hold('SendDirectMessageMutation')
    await button(page, 'Send').click()
    await expect.poll(() => backend.control.getReceived('SendDirectMessageMutation')).toHaveLength(1)
    const getPresence = () => backend.data.chat.byPerson.get('ada').presentInId
    await expect.poll(getPresence).toBe('ada-bruno')
    await page.goto('about:blank')
    release()
    await expect
      .poll(() => backend.data.messages.get('ada-bruno').at(-1))
      .toMatchObject({ content: 'On my way' })
    await expect.poll(getPresence, 'otherwise, no phone would ring for the answer').toBeNull()
  },
)

journey(
  'a photo arrives once, and in order, if the game closes the app during its upload',
  async ({ page, backend, signIn }) => {
    await signIn('ada')
    const open = () => openInGame(page, 'OBRINTH', {}, '/messages/channel/ada-bruno')
    await open()
    const field = page.getByRole('textbox', { name: 'Message Bruno Okafor' })
    await expect(field).toHaveAttribute('contenteditable')
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Add photo').click()
    const buffer = await page.screenshot()
    await (await chooser).setFiles({ name: 'here.png', mimeType: 'image/png', buffer })
    await expect(button(page, 'Remove')).toBeVisible()
    await field.fill('I am here')
    const upload = page.waitForRequest((request) => /multipart/.test(request.headers()['content-type'] ?? ''))
    await page.route(/graphql/, () => {})
    await button(page, 'Send').click()
    await upload
    await page.goto('about:blank')
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    await open()
    await expect(field).toHaveAttribute('contenteditable')
    await field.fill('Where are you?')
    await button(page, 'Send').click()
    const read = () => backend.data.messages.get('ada-bruno').slice(-2)
    await expect.poll(() => read().map(({ content }) => content)).toEqual(['I am here', 'Where are you?'])
    expect(read()[0]!.attachments).toHaveLength(1)
  },
)

journey('on Android 10, the system’s buttons cover no page inside Lumarch', async ({ page, signIn }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'Android 10' }))
  await signIn('ada')
  await openInGame(page, 'LMR', {}, '/messages/channel/ada-bruno')
  await expect(button(page, 'Send')).toBeVisible()
  const { y, height } = (await button(page, 'Send').boundingBox())!
  expect(y + height).toBeLessThan(page.viewportSize()!.height - 48)
})

journey('outside games, closing a meetup leads into the app', async ({ page, openApp }) => {
  await openApp('/experience/meetup/harbour-walk')
  await button(page, 'Back').click()
  await expect(page.getByRole('link', { name: 'Ada Fernsby' })).toBeVisible()
  await expect(dialogs(page)).toHaveCount(0)
})

journey(
  'from an address without a page, going back leads to the game and not in a circle',
  async ({ page, baseURL, backend, signIn }) => {
    await signIn('ada')
    backend.control.changePerson('ada', { interactionHistory: { 'mrl-embed-welcome': 1 } })
    const open = (game: HostGame, address: string) =>
      openWithoutHistory(page, baseURL + simulatedPath(address, game, {}))
    await open('GRIMH', '/clubs')
    await expect(page.getByText('Sorry, something went wrong.')).toBeVisible()
    await pressBack(page)
    await expectGame(page)

    await open('MRL', '/experience/nowhere')
    await page.getByText('Back to home').click()
    await expect(page.getByText('Happening Soon')).toBeVisible()
    await pressBack(page)
    await expectGame(page)
  },
)

import type { Locator, Page } from '@playwright/test'
import { button } from './button'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

/** The smallest possible picture. */
const DOT = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

/** Inside a game, Enter starts a new line, as on all phones. */
const send = (page: Page, isInGrimhollow: boolean) =>
  isInGrimhollow ? button(page, 'Send').click() : page.keyboard.press('Enter')

const getField = (page: Page) => page.getByRole('textbox', { name: 'Message Bruno Okafor' })

/** Pastes a picture that is too large to be sent: the bytes after its end still belong to its file. */
const pasteLargePicture = (field: Locator) =>
  field.evaluate((element, base64) => {
    const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))
    const clipboardData = new DataTransfer()
    clipboardData.items.add(new File([bytes, new Uint8Array(16_000_000)], 'dot.png', { type: 'image/png' }))
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  }, DOT)

journey(
  'a message can have formatting, a mention and a picture, and can be edited while a draft is kept',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage, isInGrimhollow }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const other = await openSecondPage({ as: 'bruno' })
    await other.goto(getDmChannelPath('ada-bruno'))
    await openApp('/messages')
    await button(page, /Bruno Okafor/).click()

    const field = getField(page)
    await expect(field).toHaveAttribute('contenteditable')
    await field.pressSequentially('Meet at **six**, @br')
    await button(page, /@bruno/).click()
    await pasteLargePicture(field)
    await expect(page.getByRole('img', { name: 'photo' })).toBeVisible()
    await send(page, isInGrimhollow)
    await expect(field).toBeFocused()

    const received = other.locator('[data-message-id]', { hasText: 'Meet at' })
    await expect(received).toContainText('@bruno')
    await expect(received.locator('strong')).toHaveText('six')
    await expect(received.getByRole('button', { name: 'Open photo' })).toBeVisible()

    await page.keyboard.type('By the way')
    // A message can be edited only once the app knows that it has arrived.
    await expect(page.locator('[data-message-id]', { hasText: 'Meet at' })).toBeVisible()
    await page.getByRole('button', { name: 'Message actions' }).last().press('Enter')
    await button(page, 'Edit Message').click()
    await expect(field).toBeFocused()
    await page.keyboard.type('!')
    await button(page, 'Save').click()
    await expect(received).toContainText('Meet at six, @bruno!')

    await expect(field).toHaveText('By the way')
    await button(page, 'Back').click()
    await button(page, /Bruno Okafor/).click()
    await expect(field).toHaveText('By the way')
  },
)

journey(
  'Escape closes the suggested people, then the conversation, and the text stays',
  IN_GRIMHOLLOW,
  async ({ page, openApp }) => {
    await openApp('/messages')
    await button(page, /Bruno Okafor/).click()
    const field = getField(page)
    await expect(field).toHaveAttribute('contenteditable')
    await field.pressSequentially('Ask @br')
    await expect(button(page, /@bruno/)).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(button(page, /@bruno/)).toHaveCount(0)
    await page.keyboard.type('u')
    await expect(field).toHaveText('Ask @bru')
    await page.keyboard.press('Escape')
    await expect(page).toHaveURL(/\/messages$/)
    await button(page, /Bruno Okafor/).click()
    await expect(field).toHaveText('Ask @bru')
  },
)

/** Opens a conversation whose editor loads only once the returned function is called. */
async function openWithoutEditor(page: Page, openApp: (path: string) => Promise<void>) {
  let load = () => {}
  const isWanted = new Promise<void>((resolve) => {
    load = resolve
  })
  await page.route('**/MessageEditor-*.js', async (route) => {
    await isWanted
    await route.continue()
  })
  await openApp(getDmChannelPath('ada-bruno'))
  await getField(page).click()
  return load
}

journey(
  'a message sent before the editor has loaded goes out as soon as it has',
  IN_GRIMHOLLOW,
  async ({ page, openApp, isInGrimhollow }) => {
    const load = await openWithoutEditor(page, openApp)
    await page.keyboard.type('*Soon*')
    await send(page, isInGrimhollow)
    load()
    await expect(page.locator('[data-message-id]', { hasText: '*Soon*' })).toBeVisible()
    await page.keyboard.type('Really')
    await expect(getField(page)).toHaveText('Really')
  },
)

journey('the editor waits until an input method has finished a word', async ({ page, openApp }) => {
  const load = await openWithoutEditor(page, openApp)
  const session = await page.context().newCDPSession(page)
  const compose = (text: string) =>
    session.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    })
  await compose('に')
  const hasCome = page.waitForEvent('requestfinished', (request) => request.url().includes('MessageEditor-'))
  load()
  await hasCome
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)))
  await compose('にほん')
  await session.send('Input.insertText', { text: '日本' })
  const field = getField(page)
  await expect(field).toHaveAttribute('contenteditable')
  await expect(field).toHaveText('日本')
})

import type { Locator } from '@playwright/test'
import { getDmChannelPath } from '../src/core/navigation/routes/messagePaths'
import { button } from './button'
import { expect, journey } from './journey'

/** The smallest picture that there is. */
const DOT = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

const pastePicture = (field: Locator) =>
  field.evaluate((element, base64) => {
    const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))
    const clipboardData = new DataTransfer()
    clipboardData.items.add(new File([bytes], 'dot.png', { type: 'image/png' }))
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  }, DOT)

journey(
  'a message has formatting, a person and a picture, and can be changed; what one was writing stays',
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const other = await openSecondPage({ as: 'bruno' })
    await other.goto(getDmChannelPath('ada-bruno'))
    await openApp('/messages')
    await button(page, /Bruno Okafor/).click()

    const field = page.getByRole('textbox', { name: 'Message Bruno Okafor' })
    await expect(field).toHaveAttribute('contenteditable')
    await field.pressSequentially('Meet at **six**, @br')
    await button(page, /@bruno/).click()
    await pastePicture(field)
    await expect(page.getByRole('img', { name: 'photo' })).toBeVisible()
    await page.keyboard.press('Enter')
    await expect(field).toBeFocused()

    const received = other.locator('[data-message-id]', { hasText: 'Meet at' })
    await expect(received).toContainText('@bruno')
    await expect(received.locator('strong')).toHaveText('six')
    await expect(received.getByRole('button', { name: 'Open photo' })).toBeVisible()

    await page.keyboard.type('By the way')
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

import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { AGREED, openOnPhone } from './simulated'

const photoButton = (page: Page) => page.getByRole('button', { name: 'Upload photo' })
/** What the gallery tells of the file that a screen would upload. */
const upload = (page: Page) => page.getByText(/^To upload:/).first()

/** Of parts of the gallery that show failures. */
const GALLERY_ERRORS = [/always fails/, /404/]

journey(
  'a photo of 20 MB that lies on its side is uploaded smaller and upright',
  async ({ page, expectedErrors }) => {
    journey.slow()
    expectedErrors.push(...GALLERY_ERRORS)
    await openOnPhone(page, 'android', { ...AGREED, photo: 'huge' }, '/gallery')
    await photoButton(page).click()
    await expect(upload(page)).toHaveText(/image\/jpeg, \d\.\d MB, 2400 × 3200/, {
      timeout: 30_000,
    })

    await page.getByRole('button', { name: 'Remove' }).click()
    await expect(upload(page)).toHaveText('To upload: nothing')
  },
)

journey('a file that is no picture is refused in words', async ({ page, expectedErrors }) => {
  expectedErrors.push(...GALLERY_ERRORS, /File type not supported/, /EncodingError|decode/)
  await page.goto('/gallery')
  const files = [
    { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('Meet at six') },
    // It would only be refused after its upload, had nobody looked at it.
    { name: 'photo.png', mimeType: 'image/png', buffer: Buffer.alloc(15_000_000) },
  ]
  for (const file of files) {
    const chooser = page.waitForEvent('filechooser')
    await photoButton(page).click()
    await (await chooser).setFiles(file)
    const toast = page.getByText('File type not supported. Please try a different one.')
    await expect(toast).toBeVisible()
    await expect(upload(page)).toHaveText('To upload: nothing')
    await expect(toast).toBeHidden({ timeout: 10_000 })
  }
})

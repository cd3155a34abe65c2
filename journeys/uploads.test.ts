import type { Page } from '@playwright/test'
import { awaitToast } from './awaitToast'
import { expect, journey } from './journey'
import { AGREED, openOnPhone } from './simulated'

// A trace would store the 20 MB photo again in each step.
journey.use({ trace: 'off' })

const photoButton = (page: Page) => page.getByRole('button', { name: 'Upload photo' })
/** The gallery's description of the file that would be uploaded. */
const upload = (page: Page) => page.getByText(/^To upload:/).first()

journey('a 20 MB photo that lies on its side is uploaded smaller and upright', async ({ page }) => {
  journey.slow()
  await openOnPhone(page, 'android', { ...AGREED, photo: 'huge' }, '/gallery?only=Uploads')
  await photoButton(page).click()
  await expect(upload(page)).toHaveText(/image\/jpeg, \d\.\d MB, 2520 × 3360/, {
    timeout: 30_000,
  })

  await page.getByRole('button', { name: 'Remove' }).click()
  await expect(upload(page)).toHaveText('To upload: nothing')
})

journey('a photo with more pixels than the phone can draw is uploaded smaller', async ({ page }) => {
  await page.addInitScript(() => {
    const { toBlob } = HTMLCanvasElement.prototype
    HTMLCanvasElement.prototype.toBlob = function (onDone, ...format) {
      if (this.width * this.height > 100_000) onDone(null)
      else toBlob.call(this, onDone, ...format)
    }
  })
  await page.goto('/gallery?only=Uploads')
  const picture = await page.evaluate(() =>
    Object.assign(document.createElement('canvas'), { width: 800, height: 1600 }).toDataURL(),
  )
  // What follows a picture's end makes the file large without changing the picture.
  const buffer = Buffer.concat([Buffer.from(picture.split(',')[1]!, 'base64'), Buffer.alloc(15_000_000)])
  const chooser = page.waitForEvent('filechooser')
  await photoButton(page).click()
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer })
  await expect(upload(page)).toHaveText(/image\/jpeg, .*, 200 × 400/)
})

const NO_PICTURES = [
  { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('Meet at six') },
  // The name and the type of these files are fine, but not their content. One is large enough to be compressed.
  { name: 'small.png', mimeType: 'image/png', buffer: Buffer.from('Meet at six') },
  { name: 'large.png', mimeType: 'image/png', buffer: Buffer.alloc(15_000_000) },
]
for (const file of NO_PICTURES) {
  journey(`people are told that ${file.name} is not a picture`, async ({ page, expectedErrors }) => {
    expectedErrors.push(/File type not supported/, /EncodingError/)
    await page.goto('/gallery?only=Uploads')
    const chooser = page.waitForEvent('filechooser')
    await photoButton(page).click()
    const refusal = awaitToast(page, 'File type not supported. Please try a different one.')
    await (await chooser).setFiles(file)
    await refusal
    await expect(upload(page)).toHaveText('To upload: nothing')
  })
}

journey('the words on an empty photo tile are not split, even on a small one', async ({ page }) => {
  await page.goto('/gallery?only=Uploads')
  const lines = await page.getByRole('button', { name: 'CHOOSE PHOTO' }).evaluate((button) => {
    button.parentElement!.style.width = '80px'
    const words = document.createRange()
    words.selectNodeContents(button.firstElementChild!)
    return words.getClientRects().length
  })
  expect(lines).toBe(2)
})

import type { Page } from '@playwright/test'
import { PLACE } from '../backend/simulated/phone/takePhoto'
import { button } from './button'
import { expect, journey } from './journey'
import { AGREED, openInGame, openOnPhone } from './simulated'
import { doubleTap, pinch, touchDown } from './touch'

// A trace would store the photos again in each step.
journey.use({ trace: 'off' })

const PICTURES = '/gallery?only=ChatPictures'

/** The pictures that were added to the message, in order. */
const added = (page: Page) => page.locator('#ChatPictures img[src*=";base64,"]')

journey('a photo is taken, opened large, enlarged by two fingers and moved by one', async ({ page }) => {
  await openOnPhone(page, 'android', AGREED, PICTURES)
  // Impatient people tap twice.
  await doubleTap(button(page, 'Add photo'))
  await expect(added(page)).toHaveCount(1)
  const sent = await added(page).getAttribute('src')
  expect(atob(sent!.split(',')[1]!)).not.toContain(PLACE)
  await button(page, 'Open photo').first().click()
  const preview = page.getByRole('dialog', { name: 'photo' })
  const photo = preview.getByRole('img', { name: 'photo' })
  const getBox = async () => {
    const { x, y, width } = (await photo.boundingBox())!
    return [x, y, width].map(Math.round)
  }
  // It has risen into place: 390 pixels wide, and centred in the space below the button.
  await expect.poll(getBox).toEqual([0, 189, 390])

  await pinch(photo, [195, 100], { from: 100, to: 200 })
  // It is taller than the screen, so it leaves no gap there.
  await expect.poll(getBox).toEqual([-195, 0, 780])
  const finger = await touchDown(preview, [100, 400])
  await finger.move(250, -60)
  await finger.lift()
  await expect.poll(getBox).toEqual([0, -60, 780])
  await pinch(preview, [195, 400], { from: 300, to: 30 })
  await expect.poll(getBox).toEqual([0, 189, 390])

  await button(preview, 'Close').click()
  await expect(preview).toBeHidden()
})

/** A browser's recording of a moving bar. It ends a second after the first data has been written. */
const recordVideo = (page: Page) =>
  page.evaluate(async () => {
    const canvas = document.createElement('canvas')
    canvas.width = 640
    canvas.height = 360
    const context = canvas.getContext('2d')!
    const recorder = new MediaRecorder(canvas.captureStream(), { mimeType: 'video/webm' })
    const parts: Blob[] = []
    recorder.ondataavailable = ({ data }) => parts.push(data)
    const isOver = new Promise((resolve) => {
      recorder.onstop = resolve
    })
    recorder.start(100)
    let writtenSince = Number.POSITIVE_INFINITY
    for (let now = 0; now < writtenSince + 1000; ) {
      now = await new Promise(requestAnimationFrame)
      context.fillStyle = 'teal'
      context.fillRect(0, 0, 640, 360)
      context.fillStyle = 'white'
      context.fillRect((now / 2) % 600, 100, 40, 160)
      if (new Blob(parts).size > 2000) writtenSince = Math.min(writtenSince, now)
    }
    recorder.stop()
    await isOver
    return Array.from(new Uint8Array(await new Blob(parts).arrayBuffer()))
  })

async function chooseVideo(page: Page, buffer: Buffer) {
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Add video as GIF').click()
  await (await chooser).setFiles({ name: 'bar.webm', mimeType: 'video/webm', buffer })
}

journey(
  'a video becomes a small GIF, and people are told if one can’t be played',
  async ({ page, expectedErrors }) => {
    expectedErrors.push(/MediaError|DEMUXER/)
    await page.goto(PICTURES)
    await chooseVideo(page, Buffer.from('Meet at six'))
    await expect(page.getByText('Sorry, something went wrong. Please try again.')).toBeVisible()

    await chooseVideo(page, Buffer.from(await recordVideo(page)))
    await expect(added(page)).toHaveCount(1, { timeout: 30_000 })
    const gif = await added(page).evaluate((image: HTMLImageElement) => ({
      size: [image.naturalWidth, image.naturalHeight],
      text: atob(image.src.split(',')[1]!),
    }))
    expect(gif.size).toEqual([300, 168])
    // Each frame begins with these bytes.
    expect(gif.text.split('\x21\xf9\x04\0').length - 1).toBeGreaterThanOrEqual(10)
  },
)

journey('a video still becomes a GIF after the phone has stopped the app for minutes', async ({ page }) => {
  await page.clock.install()
  await page.goto(PICTURES)
  const video = Buffer.from(await recordVideo(page))
  await page.route('**/convertVideoToGif-*.js', async (route) => {
    await page.clock.fastForward('05:00')
    await route.continue()
  })
  await chooseVideo(page, video)
  await expect(added(page)).toHaveCount(1, { timeout: 30_000 })
})

journey('a player who has denied the camera is led to the game’s settings', async ({ page }) => {
  const answers = { 'Camera.checkPermissions': { data: { camera: 'denied' } } }
  await page.addInitScript(() => localStorage.setItem('PermissionStore', '{"camera":true}'))
  await openInGame(page, 'MRL', { answers }, PICTURES)
  await button(page, 'Add photo').click()
  await button(page, 'Open settings').click()
  await expect(page.getByRole('dialog')).toBeHidden()
  const getCalls = () => page.evaluate(() => window.simulatedGame!.calls.map(({ action }) => action))
  await expect.poll(getCalls).toContain('openAppSettings')
})

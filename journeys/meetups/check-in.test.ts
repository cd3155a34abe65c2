import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'
import { getMyMeetupsPath } from './getMyMeetupsPath'

/**
 * A camera that sees a white wall, or the picture that the page's `pictureInSight` names. A hand holds it, so it never
 * stands quite still: no reader finds each code from each side.
 */
const playCamera = (page: Page) =>
  page.addInitScript(() => {
    const sight = document.createElement('canvas')
    Object.assign(sight, { width: 640, height: 480 })
    const context = sight.getContext('2d')!
    const picture = new Image()
    setInterval(() => {
      const { pictureInSight } = window as { pictureInSight?: string }
      if (pictureInSight && !picture.src) picture.src = pictureInSight
      context.fillStyle = 'white'
      context.fillRect(0, 0, 640, 480)
      if (!picture.complete) return
      context.save()
      context.translate(320, 240)
      context.rotate(Math.random() / 5)
      context.drawImage(picture, -120, -120, 240, 240)
      context.restore()
    }, 100)
    navigator.mediaDevices.getUserMedia = async () => sight.captureStream()
  })

async function openMeetup(page: Page, backend: Backend, person: string): Promise<void> {
  const permissions = { geolocation: 'granted' } as const
  await openOnPhone(
    page,
    'ios',
    { ...phoneOf(backend, person), permissions },
    getMyMeetupsPath('raid-evening'),
  )
}

journey(
  'a host scans the code of a guest, who is there from then on',
  async ({ page, openSecondPage, backend }) => {
    const { answers } = backend.data.meetups.known.get('raid-evening')!
    answers.set('ada', 'CHECKED_IN')
    const guest = await openSecondPage()
    await openMeetup(guest, backend, 'bruno')
    const showCode = guest.getByRole('button', { name: 'Show code' })
    await expect(showCode).toBeVisible()
    // He said no in the meantime, and comes all the same.
    answers.set('bruno', 'DECLINED')
    await showCode.click()
    const code = await guest.getByAltText('Check-in QR code').getAttribute('src')

    await playCamera(page)
    await page.clock.install()
    await openMeetup(page, backend, 'ada')
    await expect(page.getByText('7 Going').first()).toBeVisible()
    await page.getByRole('button', { name: 'Scan code' }).click()
    await expect(page.getByText("Scan an attendee's QR code")).toBeVisible()
    await page.clock.fastForward(3000)
    await page.evaluate((pictureInSight) => Object.assign(window, { pictureInSight }), code)
    await expect(page.getByText('Attendee has been checked in!')).toBeVisible()
    await expect(guest.getByRole('dialog', { name: "You've checked in!" })).toBeVisible()
    await guest.getByRole('button', { name: 'Done' }).click()
    await expect(guest.getByRole('dialog').getByRole('button', { name: 'Checked in' })).toBeVisible()
    await expect(guest.getByAltText('Check-in QR code')).toBeHidden()
    expect(await page.evaluate(() => window.simulatedPhone!.calls.map(({ method }) => method))).toContain(
      'Haptics.notification',
    )
    await page.getByRole('button', { name: 'Close' }).click()
    await expect(page.getByText('8 Going').first()).toBeVisible()
  },
)

import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { awaitToast } from '../awaitToast'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { OFFLINE_ERRORS } from '../OFFLINE_ERRORS'
import { openOnPhone, phoneOf } from '../simulated'
import { getMyMeetupsPath } from './getMyMeetupsPath'

/**
 * Simulates a camera that sees a white wall, or the picture in the page's `pictureInSight`. The picture moves a little,
 * as if held in a hand, because no reader finds every code at every angle.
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

/** Makes the page believe that the app goes to the background, or comes back. */
const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((isHidden) => {
    Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)

async function openMeetup(page: Page, backend: Backend, person: string): Promise<void> {
  const permissions = { geolocation: 'granted' } as const
  await openOnPhone(
    page,
    'ios',
    { ...phoneOf(backend, person), permissions },
    getMyMeetupsPath('raid-evening'),
  )
}

/** Bruno's phone shows his code for the meetup that Ada hosts. */
async function showCode(guest: Page, backend: Backend): Promise<string> {
  await openMeetup(guest, backend, 'bruno')
  await guest.getByRole('button', { name: 'Show code' }).click()
  return (await guest.getByAltText('Check-in QR code').getAttribute('src'))!
}

/** Lets Ada's camera see the code. */
async function scanCode(page: Page, backend: Backend, code: string): Promise<void> {
  await playCamera(page)
  await page.clock.install()
  await openMeetup(page, backend, 'ada')
  await page.getByRole('button', { name: 'Scan code' }).click()
  await expect(page.getByText("Scan an attendee's QR code")).toBeVisible()
  // Otherwise, the connection would take the clock's jump for a gateway that doesn't answer.
  await expectSubscribed(backend, 'ada')
  await page.clock.fastForward(3000)
  const welcome = awaitToast(page, 'Attendee has been checked in!')
  await page.evaluate((pictureInSight) => Object.assign(window, { pictureInSight }), code)
  await welcome
}

// Two phones and a camera are slow on a busy machine.
journey.slow()

const getCelebration = (guest: Page) => guest.getByRole('dialog', { name: "You've checked in!" })

journey(
  'a host scans the code of a guest, who is checked in from then on',
  async ({ page, openSecondPage, backend }) => {
    const { answers } = backend.data.meetups.known.get('raid-evening')!
    answers.set('ada', 'CHECKED_IN')
    const guest = await openSecondPage()
    const code = await showCode(guest, backend)
    // His phone lies sideways.
    await guest.setViewportSize({ width: 882, height: 344 })
    await expect(guest.getByAltText('Check-in QR code')).toBeInViewport({ ratio: 1 })
    // In the meantime he has declined, but he can still check in.
    answers.set('bruno', 'DECLINED')

    await scanCode(page, backend, code)
    await expect(getCelebration(guest)).toBeVisible()
    await guest.getByRole('button', { name: 'Done' }).click()
    await expect(guest.getByRole('dialog').getByText('Checked in', { exact: true })).toBeVisible()
    await expect(guest.getByAltText('Check-in QR code')).toBeHidden()
    expect(await page.evaluate(() => window.simulatedPhone!.calls.map(({ method }) => method))).toContain(
      'Haptics.notification',
    )
    await page.getByRole('button', { name: 'Close' }).click()
    await expect(page.getByText('8 Going').first()).toBeVisible()
  },
)

journey(
  'a guest who is offline while the host scans the code learns of it within five seconds of being back',
  async ({ page, openSecondPage, backend, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    backend.data.meetups.known.get('raid-evening')!.answers.set('ada', 'CHECKED_IN')
    const guest = await openSecondPage()
    await guest.clock.install()
    const code = await showCode(guest, backend)
    await expectSubscribed(backend, 'bruno')
    await guest.context().setOffline(true)
    // Stops the guest's clock, however long a busy machine takes. Otherwise, the app would reconnect in the meantime,
    // which the browser doesn't prevent.
    await guest.clock.pauseAt(Date.now() + 10_000)
    backend.control.disturbConnections({ person: 'bruno', close: true })
    await scanCode(page, backend, code)
    await expect(guest.getByAltText('Check-in QR code')).toBeVisible()

    await guest.context().setOffline(false)
    const wait = () => guest.clock.runFor(50).then(() => getCelebration(guest).isVisible())
    await expect.poll(wait, { intervals: [200], timeout: 100 * 200 }).toBe(true)
    await guest.clock.resume()
    await expect(guest.getByAltText('Check-in QR code')).toBeHidden()
  },
)

journey(
  'a guest whose phone is in the background while the host scans the code learns of it on coming back',
  async ({ page, backend }) => {
    await openMeetup(page, backend, 'bruno')
    // The buttons at the bottom stay on the screen even when letters are twice as large.
    await page.addStyleTag({ content: 'html { font-size: 200% }' })
    for (const name of ['Check in', 'Show code']) {
      const button = page.getByRole('dialog').getByRole('button', { name, exact: true })
      await expect(button).toBeInViewport({ ratio: 1 })
    }
    await page.getByRole('button', { name: 'Show code' }).click()
    await expect(page.getByAltText('Check-in QR code')).toBeVisible()
    await expectSubscribed(backend, 'bruno')
    await setHidden(page, true)
    backend.control.disturbConnections({ isSilent: true })
    backend.data.meetups.known.get('raid-evening')!.answers.set('bruno', 'CHECKED_IN')

    await setHidden(page, false)
    await expect(getCelebration(page)).toBeVisible()
    await expect(page.getByAltText('Check-in QR code')).toBeHidden()
  },
)

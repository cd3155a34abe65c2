import type { Page } from '@playwright/test'
import { sendMutation } from '../../backend/graphql/sendMutation'
import { createMeetup } from '../../backend/meetups/Meetup'
import { putOnMap } from '../../backend/meetups/putOnMap'
import { awaitToast } from '../awaitToast'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

const DOT = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

async function makeMeetup(page: Page, name: string): Promise<void> {
  // The header of the page below has a button with the same name, so this takes the last one.
  const tap = (button: string) => page.getByRole('button', { name: button, exact: true }).last().click()
  await tap('Create Meetup')
  await tap('In 1 hour')
  const chooser = page.waitForEvent('filechooser')
  await tap('CHOOSE PHOTO')
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: DOT })
  await expect(page.getByRole('button', { name: 'CHOOSE PHOTO' }).locator('img')).toBeVisible()
  await page.getByRole('textbox', { name: 'TITLE' }).fill(name)
  await tap('Continue')
  await tap('Done')
  const failure = awaitToast(page, 'Sorry, something went wrong. Please try again.')
  await tap('Create Meetup')
  await failure
  const success = awaitToast(page, 'Meetup created!')
  await tap('Create Meetup')
  await success
}

journey(
  'a meetup whose first response is lost appears once for people looking at the group, and they keep their place',
  async ({ page, openSecondPage, backend, openApp, expectedErrors }) => {
    expectedErrors.push(/504/, /network error/, /something went wrong/)
    backend.control.answer('CreateActivityReminderMutation', { isDone: true, status: 504 })
    const guest = await openSecondPage({ viewport: { width: 390, height: 500 } })
    // Safari on iPhones doesn't keep the scroll position when items are added above.
    await guest.addInitScript(() => {
      CSS.supports = () => false
    })
    await openOnPhone(guest, 'ios', phoneOf(backend, 'bruno'), '/clubs/riverside-raiders/feed')
    const known = guest.getByRole('button', { name: 'Raid evening by the river' })
    await expect(known).toBeAttached()
    await guest.addStyleTag({ content: '* { overflow-anchor: none }' })
    await guest.mouse.move(190, 300)
    await guest.mouse.wheel(0, 240)
    await expect(guest.getByRole('button', { name: 'Create Meetup' })).toHaveCount(0)

    await openApp('/clubs/riverside-raiders/feed')
    await expectSubscribed(backend, 'bruno', 'club-riverside-raiders')
    const place = await known.boundingBox()
    await makeMeetup(page, 'Lighthouse raid')

    const { id, photoId } = [...backend.data.meetups.known.values()].at(-1)!
    for (const reader of [page, guest]) {
      const card = reader.locator('[data-test-name="Lighthouse raid"]')
      await expect(card.locator(`img[src*="${photoId}"]`)).toBeAttached()
      await expect(card).toHaveCount(1)
    }
    await expect.poll(async () => (await known.boundingBox())!.y).toBeCloseTo(place!.y, -1)

    await guest.getByText('Lighthouse raid').click()
    const opened = guest.getByRole('dialog')
    await expect(opened.getByRole('heading', { name: 'Lighthouse raid' })).toBeVisible()
    await expectSubscribed(backend, 'bruno', `meetup-${id}`)
    await sendMutation(backend, 'ada', 'deleteEvent', { eventId: id })
    await expect(guest.getByText('Lighthouse raid')).toHaveCount(0)
    await expect(opened.getByText('This meetup is no longer available.')).toBeVisible()
    await opened.getByRole('button', { name: 'Back' }).click()
    await expect(opened).toHaveCount(0)
    await expect(known).toBeVisible()

    // The meetup that the guest has looked at is marked as seen.
    await guest.getByRole('button', { name: 'Back' }).click()
    await expect
      .poll(() => backend.control.getReceived('MarkMeetupsSeenMutation').map(({ variables }) => variables))
      .toContainEqual({ input: { meetupIds: expect.arrayContaining(['raid-evening']) } })
    const visits = await guest.evaluate(() => JSON.parse(localStorage.getItem('UnreadMeetupStore')!))
    expect(Date.parse(visits['riverside-raiders'])).toBeLessThanOrEqual(visits.lastUpdatedAt)
  },
)

journey('a draft stays when one of its fields can’t be loaded', async ({ page, openApp, expectedErrors }) => {
  expectedErrors.push(/Failed to load resource/, /dynamically imported module/)
  await page.route(/DiscordChannelSelectorQR/, (route) => route.abort())
  await openApp('/clubs/riverside-raiders/feed')
  await page.getByRole('button', { name: 'Create Meetup' }).click()
  await page.evaluate(() => Object.defineProperty(navigator, 'onLine', { get: () => false }))
  const missing = page.waitForEvent('console', (message) => message.text().includes('dynamically imported'))
  await page.getByRole('button', { name: 'In 1 hour' }).click()
  await page.getByRole('textbox', { name: 'TITLE' }).fill('Lighthouse raid')
  await missing
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByRole('button', { name: 'Done' })).toBeVisible()
})

journey(
  'a tap below a field counts while the phone may still correct the last word',
  async ({ page, openApp }) => {
    await openApp('/clubs/riverside-raiders/feed')
    await page.getByRole('button', { name: 'Create Meetup' }).click()
    await page.getByRole('button', { name: 'In 1 hour' }).click()
    await page.setViewportSize({ width: 390, height: 500 })
    await page.getByRole('textbox', { name: 'TITLE' }).click()
    const session = await page.context().newCDPSession(page)
    await session.send('Input.imeSetComposition', { text: 'Picnic', selectionStart: 6, selectionEnd: 6 })
    await page.getByRole('button', { name: 'Continue' }).tap()
    await expect(page.getByRole('button', { name: 'Done' })).toBeVisible()
  },
)

journey(
  'a draft stays after a step back and without a map, and the list shows what is new when the meetup is created',
  async ({ page, backend, openApp, expectedErrors }) => {
    expectedErrors.push(/Failed to load resource/, /Unable to preload/, /dynamically imported module/)
    const { known } = backend.data.meetups
    known.clear()
    const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
    await openApp()
    await expect(page.getByRole('heading', { name: 'Nearby Groups' })).toBeAttached()
    await page.getByRole('link', { name: /Groups/ }).click()
    await tap('Riverside Raiders')
    await expect(page).toHaveURL(/clubId=riverside-raiders/)
    await page.getByRole('button', { name: 'Meetups', exact: true }).first().click()
    await tap('Create Meetup')
    await tap('In 1 hour')
    const title = page.getByRole('textbox', { name: 'TITLE' })
    await title.fill('Lighthouse raid')
    await page.getByRole('textbox', { name: /^DESCRIPTION/ }).fill('Bring a lamp')

    await page.goBack()
    await expect(page.getByRole('dialog', { name: 'Discard this meetup?' })).toBeVisible()
    await tap('Cancel')
    await page.route(/LocationPicker/, (route) => route.abort())
    await page.getByRole('button', { name: /^LOCATION/ }).click()
    await expect(page.getByText('Sorry, something went wrong. Please try again.')).toBeVisible()
    await page.goBack()
    await expect(title).toHaveValue('Lighthouse raid')

    const { latitude: lat, longitude: lng } = IN_TOWN.geolocation
    // The earliest meetup comes first. How many others there are depends on the hour.
    const startsAt = Date.now() - 3 * 60 * 60_000
    const nearby = createMeetup({ id: 'lantern-walk', name: 'Lantern walk', place: { lat, lng }, startsAt })
    known.set(nearby.id, nearby)
    putOnMap(backend.data, nearby)
    await tap('Continue')
    await tap('Done')
    const success = awaitToast(page, 'Meetup created!')
    await tap('Create Meetup')
    await success
    await expect(title).toHaveCount(0)
    // Back from the meetups to their group, to the group that was open before, and to the list.
    for (const address of [/clubId=riverside-raiders/, /\/clubs(?!.*riverside)/, /\/activity-center/]) {
      await page.goBack()
      await expect(page).toHaveURL(address)
    }
    await expect(page.getByRole('list', { name: 'Happening Soon' }).getByText('Lantern walk')).toBeVisible()
  },
)

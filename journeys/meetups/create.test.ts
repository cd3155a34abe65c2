import type { Backend } from '../../backend/createBackend'
import { sendOperation } from '../../backend/graphql/sendOperation'
import { expect, journey } from '../journey'
import { AGREED, openOnPhone } from '../simulated'

const HOUR_MS = 3_600_000
const DOT = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

/** What the app sends at the end of its form. */
async function sendMeetup(backend: Backend, person: string, name: string): Promise<string> {
  const startsAt = Date.now() + HOUR_MS
  const input = {
    clubId: 'riverside-raiders',
    avatarFile: null,
    name,
    location: '[-0.1246, 51.5007]',
    eventTime: new Date(startsAt).toISOString(),
    eventEndTime: new Date(startsAt + HOUR_MS).toISOString(),
    address: 'The old lighthouse',
    details: '',
    userIds: [],
    createdByCommunityAmbassador: false,
    allInvited: false,
    quillmarLiveEventId: '',
  }
  const query = `mutation CreateActivityReminderMutation($input: CreateActivityReminderInput!) {
    createActivityReminder(input: $input) { event { id } }
  }`
  const body = new FormData()
  body.set('operations', JSON.stringify({ query, variables: { input } }))
  body.set('map', JSON.stringify({ photo: ['variables.input.avatarFile'] }))
  body.set('photo', new File([Buffer.from(DOT, 'base64')], 'photo.png', { type: 'image/png' }))
  const { sessionToken, csrfToken } = backend.control.openSession(person)
  const headers = { Authorization: `Bearer ${sessionToken}`, 'X-Csrf-Token': csrfToken }
  const response = await backend.fetch(
    new Request('http://localhost/graphql', { method: 'POST', headers, body }),
  )
  return (await response!.json()).data.createActivityReminder.event.id
}

journey(
  'a meetup that somebody makes shows to those who look at the group, where they are',
  async ({ page, browser, baseURL, backend, openApp }) => {
    const guest = await browser.newPage({ baseURL, viewport: { width: 390, height: 500 } })
    // Browsers of iPhones don't keep the place by themselves.
    await guest.addInitScript(() => {
      CSS.supports = () => false
    })
    const preferences = { ...AGREED.preferences, ...backend.control.openSession('bruno', 'phone') }
    await openOnPhone(guest, 'ios', { preferences }, '/clubs/riverside-raiders/feed')
    const known = guest.getByRole('button', { name: 'Raid evening by the river' })
    await expect(known).toBeAttached()
    await guest.addStyleTag({ content: '* { overflow-anchor: none }' })
    await guest.mouse.move(190, 300)
    await guest.mouse.wheel(0, 240)
    await expect(guest.getByRole('button', { name: 'Create Meetup' })).toHaveCount(0)

    await openApp('/clubs')
    await page.getByRole('button', { name: 'Riverside Raiders' }).click()
    await page.getByRole('button', { name: 'Create Meetup' }).click()
    const place = await known.boundingBox()
    const id = await sendMeetup(backend, 'ada', 'Lighthouse raid')

    const { photoId } = backend.data.meetups.known.get(id)!
    for (const reader of [page, guest]) {
      const card = reader.locator('[data-test-name="Lighthouse raid"]')
      await expect(card.locator(`img[src*="${photoId}"]`)).toBeAttached()
      await expect(card).toHaveCount(1)
    }
    expect((await known.boundingBox())!.y).toBeCloseTo(place!.y, -1)

    await guest.getByText('Lighthouse raid').click()
    await expect(guest.getByRole('dialog')).toBeVisible()
    const callOff = 'mutation ($input: DeleteEventInput!) { deleteEvent(input: $input) { success } }'
    await sendOperation(backend, callOff, { input: { eventId: id } }, { as: 'ada' })
    await expect(guest.getByText('Lighthouse raid')).toHaveCount(0)
    await expect(guest.getByRole('dialog')).toHaveCount(0)
    await expect(known).toBeVisible()

    // What the guest has looked at is new no more.
    await guest.getByRole('button', { name: 'Back' }).click()
    await expect
      .poll(() => backend.control.getReceived('MarkMeetupsSeenMutation').map(({ variables }) => variables))
      .toContainEqual({ input: { meetupIds: expect.arrayContaining(['raid-evening']) } })
    const opened = await guest.evaluate(() => JSON.parse(localStorage.getItem('UnreadMeetupStore')!))
    expect(Date.parse(opened['riverside-raiders'])).toBeLessThanOrEqual(opened.lastUpdatedAt)
  },
)

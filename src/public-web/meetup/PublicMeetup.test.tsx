import { act, screen, waitFor, within } from '@testing-library/react'
import { beforeAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import type { Meetup } from '../../../backend/meetups/Meetup'
import { putOnMap } from '../../../backend/meetups/putOnMap'
import { goOffline } from '../../../testing/goOffline'
import { openPublicPage } from '../../../testing/openPublicPage'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { startBackend } from '../../../testing/startBackend'

const ON_MAP = '/public/meetup/made-harbour-walk'
const ANYWHERE = '/public/meetup-without-location/harbour-walk'
const HOUR_MS = 3_600_000

// Loaded beforehand, so that the tests don't wait for it.
beforeAll(async () => void (await import('../get-the-app/QRCodeDownloadDialog')))

beforeEach(() => void simulateMapScript())

function arrangeWalk(changes: Partial<Meetup> = {}): Backend {
  const backend = startBackend()
  const walk = Object.assign(backend.data.meetups.known.get('harbour-walk')!, changes)
  putOnMap(backend.data, walk)
  return backend
}

const openWalk = async (changes: Partial<Meetup>, path = ON_MAP) => {
  const page = openPublicPage(path, arrangeWalk(changes))
  await screen.findByRole('heading', { name: 'Harbour walk' })
  // The heading shows a moment before the page listens for people who come back to it.
  await act(async () => {})
  return page
}

const query = (text: string | RegExp) => screen.queryByText(text)
const directions = () => screen.queryByRole('button', { name: 'Get directions' })

it('says what a meetup is, when, where and with whom, in the visitor’s time zone and language', async () => {
  const startsAt = new Date(2077, 2, 5, 18, 30).getTime()
  const place = { lat: 51.50126, lng: -0.12345678 }
  const { user } = await openWalk({ startsAt, endsAt: startsAt + HOUR_MS, place })
  for (const text of [
    'Start: Mar 5, 2077 6:30 PM',
    '6:30 PM - 7:30 PM',
    'The old crane',
    '51.5013, -0.1235',
    'Harbour Hunters',
    'Check-in Rewards Eligible',
    /Once around the harbour/,
  ]) {
    expect(query(text), String(text)).toBeTruthy()
  }
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await user.click(directions()!)
  await user.click(screen.getByText('The old crane'))
  expect(open.mock.calls.map(([address]) => String(address))).toEqual(
    Array(2).fill(expect.stringContaining('51.50126')),
  )
})

it('says first that a meetup is over, and then promises nothing and lets nobody join', async () => {
  const { user } = await openWalk({ endsAt: Date.now() - 1000 })
  const [first] = within(screen.getByRole('main')).getAllByText(/./)
  expect(first!.textContent).toMatch(/^This event has ended/)
  expect(query('Check-in Rewards Eligible')).toBeNull()
  const join = screen.getByRole('button', { name: 'RSVP' })
  expect(join).toMatchObject({ disabled: true })
  await user.click(join)
  expect(screen.queryByRole('dialog')).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Download Quillmar' }))
  await screen.findByRole('dialog', { name: 'Get the Quillmar app' })
})

it('shows only the start of a meetup without an end, which is never over', async () => {
  await openWalk({ startsAt: new Date(2020, 0, 1, 9).getTime(), endsAt: null })
  expect(query('9:00 AM')).toBeTruthy()
  expect(query(/has ended/)).toBeNull()
})

it.each([
  ['10:00 AM - 1:00 AM', 1],
  ['End: Mar 7, 2027 4:00 PM', 16],
])('says when a meetup ends on the next day: %s', async (text, hour) => {
  const endsAt = new Date(2027, 2, 7, hour).getTime()
  await openWalk({ startsAt: new Date(2027, 2, 6, 10).getTime(), endsAt })
  expect(query(text)).toBeTruthy()
})

it.each<[string, Partial<Meetup>, string, Record<string, boolean>]>([
  ['nowhere', { place: null }, ANYWHERE, { map: false, place: false, group: true }],
  ['at latitude 0', { place: { lat: 0, lng: 7 } }, ON_MAP, { map: true, place: false, group: true }],
  ['of a private group', { clubId: 'night-owls' }, ANYWHERE, { map: true, place: true, group: false }],
])('for a meetup %s, shows only what is known', async (_, changes, path, shown) => {
  await openWalk(changes, path)
  const isShown = (element: unknown) => element !== null
  expect({
    map: isShown(directions()),
    place: isShown(query('The old crane')),
    group: isShown(query('Group')),
  }).toEqual(shown)
})

it.each([
  ['/public/meetup/', 'PublicMeetupPage_Query'],
  ['/public/meetup-without-location/', 'PublicMeetupWithoutLocationPage_Query'],
])('counts a visit to %s once, before the answer, and even if there is no meetup', async (path, name) => {
  const backend = startBackend()
  const answer = backend.control.hold(name)
  openPublicPage(`${path}long%20ago`, backend)
  const visit = { actionType: 'PublicMeetupLoaded', payload: { meetupId: 'long ago' } }
  await waitFor(() => expect(backend.data.analytics).toMatchObject([visit]))
  answer()
  await screen.findByText("Sorry, we couldn't load this meetup.")
  expect(backend.data.analytics).toHaveLength(1)
  expect(backend.control.getReceived(name)).toHaveLength(1)
})

it('says that there is no network, and shows the meetup by itself once it is back', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = arrangeWalk()
  const goOnline = goOffline()
  openPublicPage(ON_MAP, backend)
  await screen.findByText('You are offline')
  const frame = screen.getByRole('banner')
  goOnline()
  await screen.findByRole('heading', { name: 'Harbour walk' })
  expect(screen.getByRole('banner')).toBe(frame)
})

it('tells people who come back to the page later that the meetup was moved or called off', async () => {
  const { backend } = await openWalk({}, ANYWHERE)
  const isHidden = vi.spyOn(document, 'hidden', 'get')
  onTestFinished(() => void vi.useRealTimers())
  const comeBack = () => {
    for (const hidden of [true, false]) {
      isHidden.mockReturnValue(hidden)
      act(() => void document.dispatchEvent(new Event('visibilitychange')))
      vi.setSystemTime(Date.now() + HOUR_MS)
    }
  }
  backend.data.meetups.known.get('harbour-walk')!.address = 'The new crane'
  comeBack()
  await screen.findByText('The new crane')
  backend.data.meetups.known.delete('harbour-walk')
  comeBack()
  await screen.findByText("Sorry, we couldn't load this meetup.")
})

it('shows local times to people who come back to the page after a flight', async () => {
  const { TZ } = process.env
  onTestFinished(() => {
    process.env.TZ = TZ
  })
  process.env.TZ = 'Europe/Berlin'
  await openWalk({ startsAt: Date.UTC(2077, 2, 5, 18), endsAt: null })
  expect(query('Start: Mar 5, 2077 7:00 PM')).toBeTruthy()
  process.env.TZ = 'Asia/Tokyo'
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(query('Start: Mar 6, 2077 3:00 AM')).toBeTruthy()
})

it('gives people a link to the meetup even if they ask for the app before it has loaded', async () => {
  const backend = arrangeWalk()
  const answer = backend.control.hold('PublicMeetupPage_Query')
  const { user } = openPublicPage(ON_MAP, backend)
  await user.click(await screen.findByRole('button', { name: 'Download' }))
  const code = async () => (await screen.findByAltText('QR code that opens the app')).getAttribute('src')
  const toApp = await code()
  answer()
  await waitFor(async () => expect(await code()).not.toBe(toApp))
})

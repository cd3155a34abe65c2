import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { createNotification } from '../../../backend/notifications/addNotification'
import { getAddress } from '../../../testing/Address'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import { openNotification, openNotifications } from '../page/openNotifications.testing'
// Loaded beforehand, since this takes long on a busy machine.
import '@/meetups/details/EventDetailsQR'

const bringIntoView = simulateViewport()
const MINUTE_MS = 60_000
const QUERY = 'EventSoonNotification_Query'

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
})

function open(startsInMinutes: number, answer: 'ACCEPTED' | 'CHECKED_IN' = 'ACCEPTED') {
  const backend = startBackend()
  const meetup = backend.data.meetups.known.get('sunday-picnic')!
  meetup.startsAt = Date.now() + startsInMinutes * MINUTE_MS
  meetup.endsAt = null
  meetup.answers.set('ada', answer)
  const metadata = { clubId: 'riverside-raiders', eventId: meetup.id, eventName: meetup.name }
  return openNotification('event_soon', metadata, backend)
}
const findRow = async () => (await screen.findByText('Sunday picnic')).closest('[data-intersection-id]')!

it.each([
  [20, 'ACCEPTED', []],
  [10, 'ACCEPTED', ['Check in']],
  [-50, 'ACCEPTED', ['Check in']],
  [-70, 'ACCEPTED', []],
  [10, 'CHECKED_IN', ['Checked in']],
] as const)(
  '%d minutes before a meetup, shows somebody who has %s: %j',
  async (minutes, answer, expected) => {
    const { backend } = open(minutes, answer)
    await bringIntoView(await findRow())
    await waitFor(() => expect(backend.control.getReceived(QUERY)).toHaveLength(1))
    await delay(50)
    const read = () => screen.queryAllByText(/^Check/).map(({ textContent }) => textContent)
    await waitFor(() => expect(read()).toEqual(expected))
  },
)

it('offers no check-in for a meetup without a place', async () => {
  const { backend } = open(10)
  backend.data.meetups.known.get('sunday-picnic')!.place = null
  await bringIntoView(await findRow())
  await waitFor(() => expect(backend.control.getReceived(QUERY)).toHaveLength(1))
  await delay(50)
  expect(screen.queryByText('Check in')).toBeNull()
})

it('leads to the meetup’s page, without checking people in', async () => {
  const { backend, user } = open(10)
  await bringIntoView(await findRow())
  await user.click(await screen.findByText('Check in'))
  expect(getAddress()).toBe('/clubs/riverside-raiders/feed?eventId=sunday-picnic&showMeetupDetails=true')
  expect(backend.data.meetups.known.get('sunday-picnic')!.answers.get('ada')).toBe('ACCEPTED')
})

it.each(['event_soon', 'event_invite'])('"%s" opens a meetup without a group over the list', async (type) => {
  const backend = startBackend()
  const meetup = backend.data.meetups.known.get('sunday-picnic')!
  meetup.clubId = null
  const metadata = { clubId: null, eventId: meetup.id, eventName: meetup.name }
  const { user } = openNotification(type, metadata, backend)
  await user.click(await screen.findByText('Sunday picnic'))
  await screen.findByRole('heading', { name: 'Sunday picnic' })
  expect(getAddress()).toBe('/notifications')
})

it('reminds hosts of their own meetup', async () => {
  const backend = startBackend()
  backend.data.notifications.get('ada').received = [
    createNotification('event_soon', 'ada', { eventName: 'Sunday picnic' }),
  ]
  openNotifications(backend)
  await screen.findByText('Sunday picnic')
  expect(document.body.textContent).toContain('Your meetup Sunday picnic starts soon.')
})

it('requests nothing for a meetup that somebody scrolls past', async () => {
  const { backend } = open(10)
  const row = await findRow()
  await bringIntoView(row)
  await bringIntoView(row, false)
  await delay(600)
  expect(backend.control.getReceived(QUERY)).toHaveLength(0)
})

it('asks again after a failure when it comes back into view', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = open(10)
  backend.control.answer(QUERY, { errors: [{ message: 'No' }] })
  const row = await findRow()
  await bringIntoView(row)
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  await bringIntoView(row, false)
  await bringIntoView(row)
  await screen.findByText('Check in')
})

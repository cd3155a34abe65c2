import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { getAddress } from '../../../testing/Address'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import { openNotification } from '../page/openNotifications.testing'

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
  '%d minutes before a meetup, somebody who has %s finds: %j',
  async (minutes, answer, expected) => {
    const { backend } = open(minutes, answer)
    await bringIntoView(await findRow())
    await waitFor(() => expect(backend.control.getReceived(QUERY)).toHaveLength(1))
    await delay(50)
    const read = () => screen.queryAllByText(/^Check/).map(({ textContent }) => textContent)
    await waitFor(() => expect(read()).toEqual(expected))
  },
)

it('leads to the meetup’s page, and checks nobody in', async () => {
  const { backend, user } = open(10)
  await bringIntoView(await findRow())
  await user.click(await screen.findByText('Check in'))
  expect(getAddress()).toBe('/clubs/riverside-raiders/feed?eventId=sunday-picnic&showMeetupDetails=true')
  expect(backend.data.meetups.known.get('sunday-picnic')!.answers.get('ada')).toBe('ACCEPTED')
})

it('asks nothing about a meetup that somebody scrolls past', async () => {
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

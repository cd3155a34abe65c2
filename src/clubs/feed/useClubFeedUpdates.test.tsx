import { screen, waitFor, within } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { expect, it, vi } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
// Loads the pages' lazy code ahead, so that the tests do not wait for it.
import '@/meetups/card/EventCard'
import '../group/ClubForLayoutV2'
import './ClubActivityFeedPage'
import { UnreadMeetupStore } from './UnreadMeetupStore'

const GROUP = 'riverside-raiders'

const plan = (backend: Backend, name: string) =>
  sendMutation(backend, 'ada', 'createActivityReminder', {
    clubId: GROUP,
    name,
    details: '',
    address: '',
    eventTime: new Date(Date.now() + 3_600_000).toISOString(),
    userIds: [],
    allInvited: false,
    createdByCommunityAmbassador: false,
    quillmarLiveEventId: '',
  })

it('a meetup that was removed while there was no connection disappears from the group’s list', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = await openApp(`/clubs/${GROUP}/feed`)
  await screen.findByText('Sunday picnic')
  await untilSubscribed(backend, `club-${GROUP}`)
  backend.data.meetups.known.delete('sunday-picnic')
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(screen.queryByText('Sunday picnic')).toBeNull())
})

it('a new meetup appears in the group’s list even if responses are late', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const backend = startBackend()
  const QUERY = 'ClubActivityFeedActiveConnectionLoaderQuery'
  const countQuestions = () => backend.control.getReceived(QUERY).length
  const planMeanwhile = async (name: string, asked: number) => {
    await waitFor(() => expect(countQuestions()).toBeGreaterThan(asked))
    await untilSubscribed(backend, `club-${GROUP}`)
    await plan(backend, name)
  }
  const answer = backend.control.hold(QUERY, { isDone: true })
  await openApp(`/clubs/${GROUP}/feed`, { backend })
  await planMeanwhile('Lighthouse raid', 0)
  answer()
  await screen.findByText('Lighthouse raid')

  const answerAgain = backend.control.hold(QUERY, { isDone: true })
  const asked = countQuestions()
  backend.control.disturbConnections({ close: true })
  await planMeanwhile('Night raid', asked)
  answerAgain()
  await screen.findByText('Night raid')
})

it('a meetup that is taken down while the list is still loading it does not appear there', async () => {
  const QUERY = 'ClubActivityFeedActiveConnectionLoaderQuery'
  const { backend } = await openApp(`/clubs/${GROUP}/feed`)
  await screen.findByText('Sunday picnic')
  await untilSubscribed(backend, `club-${GROUP}`)
  const answer = backend.control.hold(QUERY, { isDone: true })
  const asked = backend.control.getReceived(QUERY).length
  await plan(backend, 'Lighthouse raid')
  await waitFor(() => expect(backend.control.getReceived(QUERY)).toHaveLength(asked + 1))
  const { id: eventId } = [...backend.data.meetups.known.values()].at(-1)!
  await sendMutation(backend, 'ada', 'deleteEvent', { eventId })
  await sendMutation(backend, 'ada', 'deleteEvent', { eventId: 'sunday-picnic' })
  await waitFor(() => expect(screen.queryByText('Sunday picnic')).toBeNull())
  answer()
  await delay(200)
  expect(screen.queryByText('Lighthouse raid')).toBeNull()
})

it('the group’s list shows who else is coming to a meetup, and counts what it shows as seen', async () => {
  const { backend } = await openApp(`/clubs/${GROUP}/feed`)
  const card = (await screen.findByText('Sunday picnic')).closest<HTMLElement>('[data-test-name]')!
  await within(card).findByText(/^119 Going/)
  await untilSubscribed(backend, 'meetup-sunday-picnic')
  await sendMutation(backend, 'bruno', 'joinEvent', { eventId: 'sunday-picnic', entryPoint: '' })
  await within(card).findByText(/^120 Going/)

  await untilSubscribed(backend, `club-${GROUP}`)
  await plan(backend, 'Lighthouse raid')
  await screen.findByText('Lighthouse raid')
  const { createdAt } = [...backend.data.meetups.known.values()].at(-1)!
  await waitFor(() =>
    expect(Date.parse(String(UnreadMeetupStore.getTimestampMs(GROUP)))).toBeGreaterThanOrEqual(createdAt),
  )
})

it('the group’s page says at once that there is a new meetup', async () => {
  UnreadMeetupStore.setTimestampMs(GROUP, new Date().toISOString())
  const { backend } = await openApp(`/clubs?clubId=${GROUP}`)
  const row = await screen.findByRole('button', { name: 'Meetups' })
  const nameOfRow = within(row).getByText('Meetups')
  const { className } = nameOfRow
  await untilSubscribed(backend, `club-${GROUP}`)
  await plan(backend, 'Lighthouse raid')
  await waitFor(() => expect(nameOfRow.className).not.toBe(className))
})

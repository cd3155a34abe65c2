import { screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import { sendOperation } from '../../../backend/graphql/sendOperation'
import { openApp } from '../../../testing/openApp'
// Loads the pages' lazy code ahead, so that the tests do not wait for it.
import '@/meetups/card/EventCard'
import '../group/ClubForLayoutV2'
import './ClubActivityFeedPage'
import { UnreadMeetupStore } from './UnreadMeetupStore'

const GROUP = 'riverside-raiders'

const expectToHear = ({ data }: Backend, topic: string) =>
  waitFor(() =>
    expect([...data.realtime.connections].flatMap(({ topics }) => [...topics])).toContain(
      `quillmar:${topic}`,
    ),
  )

const plan = async (backend: Backend, name: string) => {
  const query =
    'mutation ($input: CreateActivityReminderInput!) { createActivityReminder(input: $input) { event { id } } }'
  const input = {
    clubId: GROUP,
    name,
    details: '',
    address: '',
    eventTime: new Date(Date.now() + 3_600_000).toISOString(),
    userIds: [],
    allInvited: false,
    createdByCommunityAmbassador: false,
    quillmarLiveEventId: '',
  }
  expect((await sendOperation(backend, query, { input }, { as: 'ada' })).errors).toBeUndefined()
}

it('a meetup that was removed while there was no connection also leaves the group’s list', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = await openApp(`/clubs/${GROUP}/feed`)
  await screen.findByText('Sunday picnic')
  await expectToHear(backend, `club-${GROUP}`)
  backend.data.meetups.known.delete('sunday-picnic')
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(screen.queryByText('Sunday picnic')).toBeNull())
})

it('the group’s list shows who else comes to a meetup, and counts what it shows as seen', async () => {
  const { backend } = await openApp(`/clubs/${GROUP}/feed`)
  const card = (await screen.findByText('Sunday picnic')).closest<HTMLElement>('[data-test-name]')!
  await within(card).findByText(/^119 Going/)
  await expectToHear(backend, 'meetup-sunday-picnic')
  const join = 'mutation ($input: JoinEventInput!) { joinEvent(input: $input) { event { id } } }'
  const input = { eventId: 'sunday-picnic', entryPoint: '' }
  expect((await sendOperation(backend, join, { input }, { as: 'bruno' })).errors).toBeUndefined()
  await within(card).findByText(/^120 Going/)

  await expectToHear(backend, `club-${GROUP}`)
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
  await expectToHear(backend, `club-${GROUP}`)
  await plan(backend, 'Lighthouse raid')
  await waitFor(() => expect(nameOfRow.className).not.toBe(className))
})

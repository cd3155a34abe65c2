// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'
import { accept, createMeetup } from '../../meetups/Meetup'

const HOUR_MS = 3_600_000

it.each([
  ['themselves', 'bruno', {}, true],
  ['whoever comes', 'ada', {}, true],
  ['nobody else', 'farid', {}, false],
  ['nobody who comes once they have stopped it', 'ada', { isStopped: true }, false],
  ['nobody who comes after an hour', 'ada', { expiresAt: Date.now() - HOUR_MS }, false],
])('a host who shares their location is seen by %s', async (_, as, changes, isSeen) => {
  const backend = createBackend()
  const { data } = backend
  data.meetups.known.set('m', createMeetup({ id: 'm', name: 'Raid hour', answers: accept(['bruno', 'ada']) }))
  data.location.set('bruno', '[-0.12, 51.5]')
  data.locationSharing.push({
    id: 'share',
    userId: 'bruno',
    eventId: 'm',
    expiresAt: Date.now() + HOUR_MS,
    isStopped: false,
    ...changes,
  })
  const query =
    '{ locationSharingSession(id: "share") { location { latitude longitude } user { location } } }'
  const answer = await sendOperation(backend, query, {}, { as })
  expect(answer.data.locationSharingSession).toEqual({
    location: isSeen ? { latitude: 51.5, longitude: -0.12 } : null,
    user: { location: isSeen ? '[-0.12, 51.5]' : null },
  })
})

// @vitest-environment node
import { expect, it, vi } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendMutation, tryMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'
import { accept, createMeetup } from '../../meetups/Meetup'
import { topicOfPerson } from '../../realtime/Gateway'
import type { SharingSession } from './sharing'

const HOUR_MS = 3_600_000
const MEETUP = { eventId: 'm' }
const CONVERSATION = { channelId: 'sunday-walkers' }
const CLUB = { clubId: 'harbour-hunters' }
/** A club that Bruno can leave. */
const FOUNTAIN = { clubId: 'forgotten-fountain' }

/** Lets Bruno share his location with these people, and with nobody else. */
function share(sharedWith: SharingSession['sharedWith'], changes = {}) {
  const backend = createBackend()
  const { data } = backend
  data.meetups.known.set('m', createMeetup({ id: 'm', name: 'Raid hour', answers: accept(['bruno', 'ada']) }))
  const walkers = data.chat.channels.find(({ id }) => id === 'sunday-walkers')!
  walkers.memberIds.push('cleo')
  walkers.requests = { cleo: 'declined' }
  data.location.set('bruno', '[-0.12, 51.5]')
  const session = {
    id: 'share',
    userId: 'bruno',
    sharedWith,
    expiresAt: Date.now() + HOUR_MS,
    isStopped: false,
  }
  data.locationSharing.splice(0, Infinity, { ...session, ...changes })
  return backend
}

it('the control API moves somebody who shares their location, and ends the share', async () => {
  const backend = share(CONVERSATION)
  const ask = async () => {
    const query = '{ locationSharingSession(id: "share") { isStopped location { latitude } } }'
    return (await sendOperation(backend, query, {}, { as: 'ada' })).data.locationSharingSession
  }
  backend.control.moveShare('share', { lat: 51.6, lng: -0.1 })
  expect(await ask()).toEqual({ isStopped: false, location: { latitude: 51.6 } })
  backend.control.endShare('share')
  expect(await ask()).toEqual({ isStopped: true, location: null })
})

it.each([
  ['themselves', 'bruno', MEETUP, {}, true],
  ['whoever comes to the meetup', 'ada', MEETUP, {}, true],
  ['nobody else', 'farid', MEETUP, {}, false],
  ['nobody once they have stopped it', 'ada', MEETUP, { isStopped: true }, false],
  ['nobody after an hour', 'ada', MEETUP, { expiresAt: Date.now() - HOUR_MS }, false],
  ['the others in the conversation', 'greta', CONVERSATION, {}, true],
  ['nobody outside of it', 'farid', CONVERSATION, {}, false],
  ['nobody who has declined it', 'cleo', CONVERSATION, {}, false],
  ['the members of the club', 'ada', CLUB, {}, true],
  ['no guest of the club', 'greta', CLUB, {}, false],
])('somebody who shares their location is seen by %s', async (_, as, sharedWith, changes, isSeen) => {
  const query = `{
    locationSharingSession(id: "share") { location { latitude longitude } user { location } }
    channel(id: "sunday-walkers") { activeLocationSharingSessions { id } }
    club(id: "harbour-hunters") { activeLocationSharingSessions { id } }
  }`
  const { data } = await sendOperation(share(sharedWith, changes), query, {}, { as })
  expect(data.locationSharingSession).toEqual({
    location: isSeen ? { latitude: 51.5, longitude: -0.12 } : null,
    user: { location: isSeen ? '[-0.12, 51.5]' : null },
  })
  const found = [data.channel, data.club].map((group) => group?.activeLocationSharingSessions.length ?? 0)
  expect(found).toEqual([CONVERSATION, CLUB].map((group) => Number(isSeen && group === sharedWith)))
})

it('sharing a location with a conversation a second time adds neither a share nor a message', async () => {
  const backend = createBackend()
  const ask = () =>
    sendMutation(
      backend,
      'ada',
      'createDmLocationSharingSession',
      { channelId: 'ada-bruno', location: '[-0.12, 51.5]' },
      'channel { activeLocationSharingSessions { id user { id } } }',
    )
  const first = await ask()
  const [{ id }] = first.channel.activeLocationSharingSessions
  expect(first).toEqual({ channel: { activeLocationSharingSessions: [{ id, user: { id: 'ada' } }] } })
  expect(await ask()).toEqual(first)
  const news = backend.data.messages
    .get('ada-bruno')
    .filter(({ messageType }) => messageType === 'dm-location-share')
  expect(news).toMatchObject([{ senderId: 'ada', metadata: { locationShareSessionId: id } }])
})

it.each([
  ['that they are not in', 'farid', 'ada-bruno', '[-0.12, 51.5]'],
  ['that they have not accepted yet', 'mila', 'mila-and-a-stranger', '[-0.12, 51.5]'],
  ['that is a channel of a club', 'ada', 'harbour-hunters-raids', '[-0.12, 51.5]'],
  ['without a location', 'ada', 'ada-bruno', 'here'],
])('nobody shares their location with a conversation %s', async (_, as, channelId, location) => {
  const backend = createBackend()
  const { length } = backend.data.locationSharing
  expect(await tryMutation(backend, as, 'createDmLocationSharingSession', { channelId, location })).toBe(
    'refused',
  )
  expect(backend.data.locationSharing).toHaveLength(length)
})

it.each([
  ['leaves the conversation', CONVERSATION, 'leaveGroupDMChannel', { channelId: 'sunday-walkers' }, 'greta'],
  ['calls the meetup off', MEETUP, 'deleteEvent', { eventId: 'm' }, undefined],
  ['leaves the club', FOUNTAIN, 'leaveClub', FOUNTAIN, 'greta'],
  ['blocks the only other person', { channelId: 'ada-bruno' }, 'blockUser', { userId: 'ada' }, 'ada'],
])(
  'somebody who %s no longer shares their location there, and everybody hears of it',
  async (_, place, mutation, input, viewer) => {
    const backend = share(place)
    const publish = vi.spyOn(backend.data.realtime, 'publish')
    await sendMutation(backend, 'bruno', mutation, input)
    expect(backend.data.locationSharing[0]!.isStopped).toBe(true)
    for (const id of ['bruno', ...(viewer ? [viewer] : [])])
      expect(publish).toHaveBeenCalledWith(topicOfPerson({ id }), 'location-share-ended', {
        sessionId: 'share',
      })
  },
)

const WALKERS = { channelId: 'sunday-walkers' }
const add = (id: string) => ['greta', 'addDMChannelMember', { ...WALKERS, userIds: [id] }] as const

it.each([
  ['is added to the conversation', CONVERSATION, 'viktor', [add('viktor')]],
  [
    'accepts it after that',
    CONVERSATION,
    'viktor',
    [add('viktor'), ['viktor', 'acceptMessageRequest', { messageRequestId: 'request-sunday-walkers' }]],
  ],
  ['leaves it and comes back', CONVERSATION, 'ada', [['ada', 'leaveGroupDMChannel', WALKERS], add('ada')]],
  ['joins the club', CLUB, 'theo', [['theo', 'joinClub', CLUB]]],
] as const)(
  'somebody who %s does not see who shared their location there before, but the others still do',
  async (_, place, late, steps) => {
    const backend = createBackend()
    if (place === CONVERSATION) {
      backend.data.locationSharing.length = 0
      const input = { ...WALKERS, location: '[-0.12, 51.5]' }
      await sendMutation(backend, 'bruno', 'createDmLocationSharingSession', input)
    }
    const { id } = backend.data.locationSharing.at(-1)!
    for (const [as, mutation, input] of steps) await sendMutation(backend, as, mutation, input)
    const see = async (as: string) => {
      const query = `{
        locationSharingSession(id: "${id}") { isStopped location { longitude } user { location } }
        channel(id: "sunday-walkers") { activeLocationSharingSessions { id } }
        club(id: "harbour-hunters") { activeLocationSharingSessions { id } }
      }`
      const { locationSharingSession, channel, club } = (await sendOperation(backend, query, {}, { as })).data
      const { activeLocationSharingSessions } = place === CLUB ? club : channel
      return { ...locationSharingSession, count: activeLocationSharingSessions.length }
    }
    expect(await see(late)).toEqual({ isStopped: false, location: null, user: { location: null }, count: 0 })
    const other = place === CLUB ? 'ada' : 'greta'
    expect(await see(other)).toMatchObject({ location: { longitude: expect.any(Number) }, count: 1 })
  },
)

it('in a group, a blocked person no longer sees where somebody is, but the others do', async () => {
  const backend = share(CONVERSATION)
  await sendMutation(backend, 'bruno', 'blockUser', { userId: 'ada' })
  const query = '{ locationSharingSession(id: "share") { isStopped location { latitude } } }'
  const see = async (as: string) =>
    (await sendOperation(backend, query, {}, { as })).data.locationSharingSession.location
  expect([await see('ada'), await see('greta')]).toEqual([null, { latitude: 51.5 }])
})

// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { tryMutation } from '../graphql/sendMutation'
import { sendOperation } from '../graphql/sendOperation'
import { addNotification } from '../notifications/addNotification'
import { publishChange } from './attendance'
import { createComment } from './comments/Comment'
import { createMeetup, type Meetup } from './Meetup'

const MINUTE_MS = 60_000
let backend = createBackend()
beforeEach(() => {
  backend = createBackend()
})

const add = (changes: Partial<Meetup> = {}) => {
  const meetup = createMeetup({ id: 'm', name: 'Raid hour', ...changes })
  backend.data.meetups.known.set(meetup.id, meetup)
  return meetup
}
const minutes = (count: number) => Date.now() + count * MINUTE_MS
const isOn = { startsAt: minutes(-5), endsAt: minutes(60) }

const send = (as: string, mutation: string, input: object, selection = 'event { id }') =>
  tryMutation(backend, as, mutation, input, selection)
const entryPoint = ''

describe('a host with a scanner', () => {
  const scan = (qrCodeId: string, as = 'bruno') =>
    send(as, 'checkInUserByQRCode', { eventId: 'm', qrCodeId, entryPoint }, 'success')
  const show = async (eventId = 'm', as = 'ada') =>
    (await send(as, 'generateMeetupCheckInQRCode', { eventId }, 'qrCode { id }')).qrCode.id as string

  it('lets in people with a code for the meetup, and tells those who are looking at it', async () => {
    add({ ...isOn, answers: new Map([['bruno', 'CHECKED_IN']]), isRewarded: true })
    const heard: unknown[] = []
    backend.data.realtime.publish = (_topic, ...push) => void heard.push(push)
    expect(await scan(await show())).toEqual({ success: true })
    expect(heard).toContainEqual([
      'meetup-check-in',
      { eventId: 'm', userId: 'ada', passcode: expect.stringMatching(/^M-ADA-/) },
    ])
  })

  it('is told what is wrong with a code', async () => {
    const meetup = add({ ...isOn, answers: new Map([['bruno', 'ACCEPTED']]) })
    add({ ...isOn, id: 'other' })
    const code = await show()
    expect(await scan(code)).toBe(1401)
    meetup.answers.set('bruno', 'CHECKED_IN')
    expect(await scan(code, 'ada')).toBe(1401)
    expect(await scan('a cereal box')).toBe(1402)
    expect(await scan(await show('other'))).toBe(1404)
    backend.data.meetups.codes.get(code)!.expiresAt = Date.now()
    expect(await scan(code)).toBe(1403)
  })
})

it.each<[string, Partial<Meetup>, unknown]>([
  ['on time', isOn, { event: { id: 'm' } }],
  ['hours early', {}, 'refused'],
  ['far away', { ...isOn, place: { lat: 10, lng: 10 } }, 'refused'],
  ['as a stranger to its group', { ...isOn, clubId: 'lantern-society' }, 'refused'],
  ['without a player in the game', { ...isOn, isRewarded: true, game: 'GRIMH' }, 1601],
])('answers somebody who checks in %s', async (_, meetup, answer) => {
  add(meetup)
  backend.data.location.set('ada', '[0.1, 51.5]')
  expect(await send('ada', 'checkInEvent', { eventId: 'm', entryPoint })).toEqual(answer)
})

it('accepts a check-in if the last position was far away but is old', async () => {
  add({ ...isOn, place: { lat: 10, lng: 10 } })
  backend.data.location.set('ada', '[0.1, 51.5]').toldAt.set('ada', minutes(-2))
  expect(await send('ada', 'checkInEvent', { eventId: 'm', entryPoint })).toEqual({ event: { id: 'm' } })
})

it.each<[string, string, Partial<Meetup>, unknown]>([
  ['a member', 'ada', { clubId: 'harbour-hunters' }, { event: { id: 'm' } }],
  ['nobody else', 'farid', { clubId: 'harbour-hunters' }, 'refused'],
  ['everybody, without a group', 'farid', {}, { event: { id: 'm' } }],
  ['nobody once it is over', 'ada', { startsAt: minutes(-60), endsAt: minutes(-1) }, 'refused'],
])('can be joined by %s', async (_, as, meetup, answer) => {
  add(meetup)
  expect(await send(as, 'joinEvent', { eventId: 'm', entryPoint })).toEqual(answer)
})

it('remembers that somebody has checked in, even if another of their phones says no', async () => {
  const { answers } = add({ ...isOn, answers: new Map([['ada', 'CHECKED_IN']]) })
  await send('ada', 'leaveEvent', { eventId: 'm', entryPoint })
  expect(answers.get('ada')).toBe('CHECKED_IN')
})

it('says which town it is in', async () => {
  add({ place: { lat: 51.5, lng: -0.125 }, address: 'The old crane' })
  const query = '{ event(id: "m") { place { name cityLongName stateShortName } } }'
  const { data } = await sendOperation(backend, query, {}, { as: 'ada' })
  const text = expect.stringMatching(/./)
  expect(data.event.place).toEqual({ name: 'The old crane', cityLongName: text, stateShortName: text })
})

it('is marked as seen, even together with one that has been deleted', async () => {
  const { seenBy } = add()
  expect(await send('ada', 'markMeetupsSeen', { meetupIds: ['gone', 'm'] }, 'success')).toEqual({
    success: true,
  })
  expect([...seenBy]).toEqual(['ada'])
})

it('can be changed by its host and by those who run the group, who invite more people, until it begins', async () => {
  const input = {
    eventId: 'm',
    name: 'Night hunt',
    eventTime: new Date(minutes(120)).toISOString(),
    address: '',
    details: '',
    userIds: [],
    createdByCommunityAmbassador: false,
    allInvited: false,
    hasEventPhotoChanged: false,
    quillmarLiveEventId: '',
  }
  const edit = (as: string, changes = {}) => send(as, 'editEvent', { ...input, ...changes }, 'event { name }')
  const meetup = add({ creatorId: 'farid', clubId: 'harbour-hunters' })
  expect(await edit('farid')).toEqual({ event: { name: 'Night hunt' } })
  expect(await edit('bruno', { createdByCommunityAmbassador: true })).toEqual({
    event: { name: 'Night hunt' },
  })
  // He belongs to that programme; the host does not.
  expect(meetup.badgeGrants).toEqual(['MARKED_CA_EVENT'])
  expect(await edit('ada')).toBe('refused')
  for (const name of ['Stupid hunt', ' Hm ', 'Hunt '.repeat(13)])
    expect(await edit('farid', { name })).toBe(308)
  expect(await edit('farid', { address: 'Pier '.repeat(5000) })).toBe('refused')
  // Uma is not in the group.
  backend.data.clubs.find(({ id }) => id === 'harbour-hunters')!.memberIds.push('farid', 'greta', 'ivo')
  backend.control.changePerson('ivo', { blockedIds: ['farid'] })
  await edit('farid', { userIds: ['farid', 'greta', 'ivo', 'uma'] })
  await edit('farid', { userIds: ['farid', 'greta'] })
  expect([...meetup.answers.keys()]).toEqual(['farid', 'greta'])
  expect(backend.data.notifications.get('greta').received).toMatchObject([
    { type: 'event_invite', metadata: { clubId: 'harbour-hunters', eventId: 'm', eventName: 'Night hunt' } },
  ])
  meetup.startsAt = minutes(-1)
  expect(await edit('farid')).toBe('refused')
})

it('tells everybody who is looking at it that it was deleted, even on the other devices of the person who did that', async () => {
  add({ creatorId: 'ada' })
  const { accounts, realtime, meetups } = backend.data
  const heard: string[] = []
  for (const person of accounts.people.slice(0, 2)) {
    const connection = realtime.open(person, { send: () => heard.push(person.id), close: () => {} })
    connection.topics.add('quillmar:meetup-m')
  }
  heard.length = 0
  const answer = await send('ada', 'deleteEvent', { eventId: 'm' }, 'success removedEventId')
  expect(answer).toEqual({ success: true, removedEventId: 'm' })
  expect(meetups.known.has('m')).toBe(false)
  expect(heard).toEqual(['ada', 'bruno'])
})

it.each([
  ['into a channel of a group', 'old-town-explorers-raids', false, true],
  ['where only moderators write', 'old-town-explorers-announcements', false, false],
  ['where only moderators write, as one of them', 'harbour-hunters-announcements', false, true],
  ['into other people’s conversation', 'nobody-knows', false, false],
  ['outside its group when it is private', 'sunday-walkers', true, false],
])('is shared, or not, %s', async (_, channelId, isPrivate, isAllowed) => {
  add({ isPrivate, clubId: 'harbour-hunters' })
  const share = () => send('ada', 'shareEvent', { eventId: 'm', channelIds: [channelId] }, 'channelIds')
  const answer = await share()
  expect(answer).toEqual(isAllowed ? { channelIds: [channelId] } : 'refused')
  // Again, as after a lost response. This must not create a second message.
  expect(await share()).toEqual(answer)
  const shared = { senderId: 'ada', messageType: 'reminder', metadata: { activityReminderId: 'm' } }
  const messages = isAllowed ? [shared] : []
  expect(backend.data.messages.get(channelId)).toMatchObject(messages)
})

it('disappears from its guests’ notifications when it is deleted', async () => {
  add({ creatorId: 'ada' })
  for (const eventId of ['m', 'other'])
    addNotification(backend.data, 'greta', 'event_soon', 'ada', { eventId })
  await send('ada', 'deleteEvent', { eventId: 'm' }, 'success')
  const { received } = backend.data.notifications.get('greta')
  expect(received.map(({ metadata }) => metadata.eventId)).toEqual(['other'])
})

it('moves from the upcoming meetups to the past ones when it is over', async () => {
  const meetup = add({ clubId: 'beacon-lighters', endsAt: minutes(60) })
  const query =
    '{ club(id: "beacon-lighters") { activeFeed { edges { cursor } } archivedFeed { edges { cursor } } } }'
  const read = async () => {
    const { data } = await sendOperation(backend, query, {}, { as: 'ada' })
    return [data.club.activeFeed, data.club.archivedFeed].map(({ edges }) => edges.length)
  }
  expect(await read()).toEqual([1, 0])
  meetup.endsAt = minutes(-1)
  expect(await read()).toEqual([0, 1])
})

it('shows the meetups of a private group only to its members', async () => {
  add({ clubId: 'night-owls', endsAt: minutes(60) })
  const query = '{ club(id: "night-owls") { activeFeed { edges { node { ... on Event { id } } } } } }'
  const read = async (as: string) => {
    const { data } = await sendOperation(backend, query, {}, { as })
    return data.club?.activeFeed.edges.some(({ node }: { node: Meetup }) => node.id === 'm')
  }
  expect([await read('bruno'), await read('greta')]).toEqual([true, undefined])
})

describe('a private meetup', () => {
  const COUNCIL = 'night-owls-council'

  it.each([
    'query { event(id: "ID") { name } }',
    'query { eventByShortlinkId(shortlinkId: "ID") { name } }',
    'mutation { joinEvent(input: { eventId: "ID", entryPoint: "" }) { event { name } } }',
    'mutation { leaveEvent(input: { eventId: "ID", entryPoint: "" }) { event { name } } }',
    'mutation { checkInEvent(input: { eventId: "ID", entryPoint: "" }) { event { name } } }',
    'mutation { generateMeetupCheckInQRCode(input: { eventId: "ID" }) { qrCode { id } } }',
    'mutation { shareEvent(input: { eventId: "ID", channelIds: [] }) { channelIds } }',
    'mutation { createLink(input: { eventId: "ID" }) { link { url } } }',
    'mutation { deleteEvent(input: { eventId: "ID" }) { success } }',
    'mutation { createMeetupComment(input: { eventId: "ID", body: "Hi" }) { comment { id } } }',
    'mutation { overrideNotifyMeetupComments(input: { eventId: "ID", isSubscribed: true }) { event { name } } }',
    'mutation { createEventLocationSharingSession(input: { eventId: "ID", location: "[0, 0]", entryPoint: "" }) { event { name } } }',
  ])('answers a stranger’s %s as if there were none', async (operation) => {
    const ask = (id: string) => sendOperation(backend, operation.replace('ID', id), {}, { as: 'farid' })
    expect(await ask(COUNCIL)).toEqual(await ask('nothing'))
  })

  it('is known to its host, its guests, its group and administrators', async () => {
    const meetup = backend.data.meetups.known.get(COUNCIL)!
    Object.assign(meetup, { creatorId: 'yara', answers: new Map([['lena', 'DECLINED']]) })
    backend.control.changePerson('ada', { isSuperAdmin: false })
    const heard: string[] = []
    for (const id of ['yara', 'lena', 'ada', 'mila', 'farid']) {
      const { data } = await sendOperation(backend, `{ event(id: "${COUNCIL}") { id } }`, {}, { as: id })
      if (data.event) heard.push(id)
    }
    expect(heard).toEqual(['yara', 'lena', 'ada', 'mila'])
  })

  it('is closed to guests whom its group bans, and even to a host', async () => {
    const meetup = backend.data.meetups.known.get(COUNCIL)!
    Object.assign(meetup, { creatorId: 'yara' }).answers.set('lena', 'ACCEPTED')
    for (const as of ['lena', 'yara']) {
      const ask = async () =>
        (await sendOperation(backend, `{ event(id: "${COUNCIL}") { id } }`, {}, { as })).data.event
      expect(await ask()).toEqual({ id: COUNCIL })
      await send('bruno', 'banUser', { clubId: 'night-owls', userId: as, reason: '' }, 'success')
      expect(await ask()).toBeNull()
    }
    expect([...meetup.answers.keys()]).toEqual(['bruno', 'ada', 'nils-berg'])
  })

  it('tells nothing to people who have learned its topic or the id of a comment', async () => {
    const meetup = add({
      isPrivate: true,
      comments: [createComment({ entityId: 'm', entityType: 'event' }, 'bruno', 'At ten')],
    })
    const { accounts, realtime } = backend.data
    const heard: string[] = []
    for (const id of ['bruno', 'farid']) {
      const person = accounts.people.find((person) => person.id === id)!
      realtime.open(person, { send: () => heard.push(id), close: () => {} }).topics.add('quillmar:meetup-m')
    }
    heard.length = 0
    publishChange(backend.data, meetup)
    expect(heard).toEqual(['bruno'])
    const thread = { commentId: meetup.comments[0]!.id, isSubscribed: true }
    expect(await send('farid', 'overrideNotifyCommentThread', thread, 'comment { body }')).toBe('refused')
    expect(await send('bruno', 'overrideNotifyCommentThread', thread, 'comment { body }')).toEqual({
      comment: { body: 'At ten' },
    })
  })
})

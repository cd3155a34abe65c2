// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { PersonRecord } from '../../control/recordsOfPerson'
import { type Backend, createBackend } from '../../createBackend'
import { sendMutation } from '../../graphql/sendMutation'
import { createMeetup } from '../../meetups/Meetup'
import type { Arrangement } from '../../simulated/arrangement'
import type { NotificationSettings } from '../NotificationSettings'
import type { RingType } from './RING_SETTINGS'
import { ringPhones } from './ringPhones'

const CLUB = 'riverside-raiders'
const CHANNEL = `${CLUB}-general`
const GYM = 'mrl-gym-12800-8516-0'
const MINUTE = 60_000

/** Ada and Bruno are friends, and Cleo is a stranger to both. */
async function openPhones(): Promise<Backend> {
  const backend = createBackend()
  for (const id of ['ada', 'bruno', 'cleo']) {
    backend.control.changePerson(id, { blockedIds: [], friendIds: [], invitedFriendIds: [] })
    const phone = { fcmToken: `phone of ${id}`, game: 'quillmar', os: 'ios' }
    await sendMutation(backend, id, 'registerFcmToken', phone)
  }
  backend.control.changePerson('ada', { friendIds: ['bruno'] })
  return backend
}

let backend: Backend
beforeEach(async () => {
  backend = await openPhones()
})
afterEach(() => void vi.useRealTimers())

const setUp = (id: string, changes: Arrangement<PersonRecord>) => backend.control.changePerson(id, changes)
const choose = (notificationSettings: Partial<NotificationSettings>, id = 'ada') =>
  setUp(id, { notificationSettings })
const act = (as: string, name: string, input: object) => sendMutation(backend, as, name, input)
const say = (as: string, text: string, channel = CHANNEL) => backend.control.say(as, channel, text)

/** Whose phones have rung, and for what. */
const listRung = () => backend.control.rung.map(({ personId, type }) => `${personId}: ${type}`).sort()

it('rings a phone only for the person who has signed in there last', async () => {
  await act('cleo', 'registerFcmToken', { fcmToken: 'phone of ada', game: 'quillmar', os: 'ios' })
  say('bruno', 'Hi', 'ada-bruno')
  expect(listRung()).toEqual([])
})

type Case = [when: string, arrange: () => unknown, rung: string[]]

const nothing = () => {}

it.each<Case>([
  ['usually', nothing, ['ada: direct_message']],
  ['muted', () => setUp('ada', { mutedChannelIds: ['ada-bruno'] }), []],
  ['there', () => act('ada', 'updateChannelPresence', { channelId: 'ada-bruno' }), []],
  ['elsewhere', () => act('ada', 'updateChannelPresence', { channelId: CHANNEL }), ['ada: direct_message']],
  ['blocked', () => setUp('ada', { blockedIds: ['bruno'] }), []],
  ['told in a game', () => choose({ notificationDestinationSettings: 'MRL' }), []],
  [
    'told in this app',
    () => choose({ notificationDestinationSettings: 'QUILLMAR' }),
    ['ada: direct_message'],
  ],
  [
    'logged out',
    () => act('ada', 'unregisterFcmToken', { fcmToken: 'phone of ada', game: 'quillmar', os: 'ios' }),
    [],
  ],
])('a message rings (%s)', async (_, arrange, rung) => {
  await arrange()
  say('bruno', 'Hello', 'ada-bruno')
  expect(listRung()).toEqual(rung)
})

it('a stranger’s request rings once, then each message after it is accepted, as a mention if it is one', async () => {
  const people = { name: '', userIds: ['ada'] }
  const { channel } = await sendMutation(backend, 'cleo', 'createDMChannel', people, 'channel { id }')
  for (const text of ['Hello', 'Are you there?']) say('cleo', text, channel.id)
  expect(listRung()).toEqual(['ada: message_request'])
  await act('ada', 'acceptMessageRequest', { messageRequestId: `request-${channel.id}` })
  say('cleo', 'Hi <@!ada>', channel.id)
  say('cleo', 'Hi', channel.id)
  expect(listRung()).toEqual(['ada: direct_message', 'ada: direct_message_mention', 'ada: message_request'])
})

const setLevel = (level: string) => setUp('bruno', { channelLevels: { [CHANNEL]: level } })
const setClubLevel = (notificationSetting: string, isMuted = false) =>
  setUp('bruno', { clubSettings: { [CLUB]: { notificationSetting, isMuted } } })
const [MENTION, ANY] = ['bruno: mention', 'bruno: message_sent_activity_channel']

it.each<Case>([
  ['no level', nothing, [MENTION]],
  ['all of the group', () => setClubLevel('all'), [MENTION, ANY]],
  ['nothing of the group', () => setClubLevel('none'), []],
  ['the group muted', () => setClubLevel('all', true), []],
  ['all of the channel', () => setLevel('all'), [MENTION, ANY]],
  ['nothing of the channel', () => setLevel('none'), []],
  ['the channel muted', () => setUp('bruno', { mutedChannelIds: [CHANNEL] }), []],
  [
    'the channel before its group',
    () => {
      setClubLevel('none')
      setLevel('mentions')
    },
    [MENTION],
  ],
  [
    'the group by default',
    () => {
      setClubLevel('all')
      setLevel('unset')
    },
    [MENTION, ANY],
  ],
])('messages in a group’s channel ring by its level (%s)', async (_, arrange, rung) => {
  await arrange()
  say('ada', 'Hello <@!bruno>')
  say('ada', 'Hello')
  expect(listRung()).toEqual(rung)
  if (rung[0])
    expect(backend.control.rung[0]).toMatchObject({ senderId: 'ada', clubId: CLUB, channelId: CHANNEL })
})

it.each([true, false])('invitations between friends ring (wanted: %s)', async (friendRequestEnabled) => {
  choose({ friendRequestEnabled })
  await act('cleo', 'createFriendInvite', { userId: 'ada' })
  await act('ada', 'acceptFriendInvite', { senderId: 'cleo' })
  const invitation = friendRequestEnabled ? ['ada: friend_invite_received'] : []
  expect(listRung()).toEqual([...invitation, 'cleo: friend_invite_accepted'])
})

const inviteToMeetup = () =>
  act('bruno', 'createActivityReminder', {
    clubId: 'harbour-hunters',
    name: 'Boat trip',
    details: '',
    address: '',
    eventTime: new Date(Date.now() + 60 * MINUTE).toISOString(),
    userIds: ['ada'],
    createdByCommunityAmbassador: false,
    allInvited: false,
    quillmarLiveEventId: '',
  })
const inviteToClub = () => {
  setUp('ada', { friendIds: ['bruno', 'cleo'] })
  return act('ada', 'inviteToClub', { clubId: CLUB, recipientId: 'cleo', viaDirectMessage: true })
}

it.each<[...Case, invite: () => Promise<unknown>]>([
  ['a meetup', nothing, ['ada: event_invite'], inviteToMeetup],
  ['a meetup, unwanted', () => choose({ eventInviteScope: 'none' }), [], inviteToMeetup],
  // The message that brings it doesn't ring as well.
  ['a group', nothing, ['cleo: club_invite_received'], inviteToClub],
  ['a group, unwanted', () => choose({ groupInvitationEnabled: false }, 'cleo'), [], inviteToClub],
])('an invitation to %s', async (_, arrange, rung, invite) => {
  await arrange()
  await invite()
  expect(listRung()).toEqual(rung)
})

const outgoing = (outgoingFlareScope: string) => choose({ outgoingFlareScope }, 'bruno')

it.each<Case>([
  ['friends, usually', nothing, ['ada: beacon_near_me_lit']],
  [
    'everybody nearby, if the owner says so',
    () => outgoing('anyone'),
    ['ada: beacon_near_me_lit', 'cleo: beacon_near_me_lit'],
  ],
  ['nobody, if the owner says so', () => outgoing('none'), []],
  ['friends far away', () => backend.data.location.set('ada', '[50, 50]'), ['ada: beacon_friend_lit']],
  ['nobody who wants none', () => choose({ beaconNearMeScope: 'none' }), []],
  [
    'no strangers, if somebody wants to hear only of friends',
    () => {
      outgoing('anyone')
      choose({ beaconNearMeScope: 'friends' }, 'cleo')
    },
    ['ada: beacon_near_me_lit'],
  ],
  ['people who have one there', () => backend.control.lightFlare('ada', GYM), ['ada: beacon_same_lit']],
  [
    'people who have one there, but want to hear only of those nearby',
    () => {
      backend.control.lightFlare('ada', GYM)
      choose({ beaconSameLitScope: 'none' })
    },
    ['ada: beacon_near_me_lit'],
  ],
])('a flare rings for %s', async (_, arrange, rung) => {
  for (const id of ['ada', 'cleo']) backend.data.location.set(id, '[0, 51.5]')
  await arrange()
  backend.control.rung.length = 0
  // A second tap, or another try after a lost response, lights the same one again.
  for (let tries = 0; tries < 2; tries++) backend.control.lightFlare('bruno', GYM)
  expect(listRung()).toEqual(rung)
})

/** Adds a meetup of Bruno's that begins in an hour. Ada and Cleo are going. */
function addMeetup() {
  const answers = new Map(['bruno', 'ada', 'cleo'].map((id) => [id, 'ACCEPTED' as const]))
  const meetup = createMeetup({ id: 'tea', name: 'Tea', clubId: CLUB, answers })
  backend.data.meetups.known.set(meetup.id, meetup)
  return meetup
}

const comment = (as: string, body = 'See you') => act(as, 'createMeetupComment', { eventId: 'tea', body })
const chooseHere = (as: string, isSubscribed: boolean) =>
  act(as, 'overrideNotifyMeetupComments', { eventId: 'tea', isSubscribed })

it.each<[...Case, author?: string]>([
  ['the host, usually', nothing, ['bruno: comment_for_host']],
  [
    'guests who want it, too',
    () => choose({ meetupCommentNewCommentAsAttendeeScope: 'anyone' }),
    ['ada: comment_for_guest', 'bruno: comment_for_host'],
  ],
  ['no host who wants none', () => choose({ meetupCommentNewCommentAsHostScope: 'none' }, 'bruno'), []],
  ['no host who wants none here', () => chooseHere('bruno', false), []],
  [
    'guests who have asked for it here',
    () => chooseHere('ada', true),
    ['ada: comment_asked_for', 'bruno: comment_for_host'],
  ],
  ['guests, if the host writes', nothing, ['ada: comment_by_host', 'cleo: comment_by_host'], 'bruno'],
  [
    'no guests who want none by the host',
    () => choose({ meetupCommentHostCommentScope: 'none' }),
    ['cleo: comment_by_host'],
    'bruno',
  ],
])('a comment rings for %s', async (_, arrange, rung, author = 'cleo') => {
  addMeetup()
  await arrange()
  await comment(author)
  expect(listRung()).toEqual(rung)
})

it('a reply rings for the author of the comment, but not if it is under review', async () => {
  const meetup = addMeetup()
  await comment('ada')
  const reply = (as: string, body: string) =>
    act(as, 'createMeetupCommentReply', { commentId: meetup.comments[0]!.id, body })
  backend.control.rung.length = 0
  await reply('ada', 'Or later')
  await reply('cleo', 'You idiot')
  await reply('cleo', 'Fine')
  choose({ meetupCommentNewReplyScope: 'none' })
  await reply('cleo', 'Really')
  expect(listRung()).toEqual(['ada: comment_reply'])
})

it('guests are reminded once that a meetup begins soon, and again if it is put off', async () => {
  const meetup = addMeetup()
  meetup.answers.set('cleo', 'DECLINED')
  choose({ eventReminderEnabled: false }, 'bruno')
  const remind = () => backend.control.remindGuests()
  remind()
  expect(listRung()).toEqual([])
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 46 * MINUTE })
  remind()
  remind()
  expect(listRung()).toEqual(['ada: event_soon'])
  const quillmarPayload = `/clubs/${CLUB}/feed?eventId=tea&showMeetupDetails=true`
  expect(backend.control.rung[0]).toMatchObject({ quillmarPayload })
  // The setting is only for the phones.
  expect(backend.data.notifications.get('bruno').received[0]).toMatchObject({ type: 'event_soon' })
  meetup.startsAt += 5 * MINUTE
  remind()
  vi.setSystemTime(Date.now() + 6 * MINUTE)
  remind()
  expect(listRung()).toEqual(['ada: event_soon', 'ada: event_soon'])
})

it('a raid group that was found rings for the people who have to answer', async () => {
  const endTime = new Date(Date.now() + 45 * MINUTE).toISOString()
  backend.control.changeMapObject(GYM, { mrlGym: { raid: { bossName: 'Fennoc', rating: 5, endTime } } })
  await act('ada', 'startHostingRaid', { mapObjectId: GYM })
  await act('bruno', 'joinRaidQueue', { location: { lat: 51.4769, lng: 0.001 } })
  expect(listRung()).toEqual(['bruno: raid_group_found'])
  await act('bruno', 'joinRaidLobby', { lobbyId: backend.data.teamUp.lobbies[0]!.id })
  expect(listRung()).toEqual(['ada: raid_group_found', 'bruno: raid_group_found'])
  expect(backend.control.rung[0]!.quillmarPayload).toContain('action=showTeamUp')
})

it.each<[type: RingType, setting: Partial<NotificationSettings>, rung: string]>([
  ['post_liked', {}, 'bruno, cleo'],
  ['post_liked', { postLikedScope: 'none' }, ''],
  ['post_created_near_me', {}, 'bruno'],
  ['post_created_near_me', { postCreatedNearMeScope: 'anyone' }, 'bruno, cleo'],
  ['account_suspension', {}, 'bruno, cleo'],
])('%s with %j rings for what is done by "%s"', (type, settings, rung) => {
  choose(settings)
  for (const senderId of ['bruno', 'cleo']) ringPhones(backend.data, 'ada', { type, senderId })
  expect(backend.control.rung.map(({ senderId }) => senderId).join(', ')).toBe(rung)
})

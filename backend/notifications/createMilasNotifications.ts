import type { BackendData } from '../subjects'
import { createNotification, type Notification } from './addNotification'

const MINUTE_MS = 60_000
const DAY_MS = 86_400_000
const ROUNDS = 9

type News = [type: string, senderId: string | null, metadata?: unknown]

/**
 * One broken notification of each kind, as other people's apps may have created them, and some of kinds that are not
 * for the app.
 */
const ODD: News[] = [
  ['club_invite_received', 'maya-berg', null],
  ['mention', 'nils-berg', 7],
  ['direct_message_mention', 'nils-berg', ['mila-0']],
  ['friend_invite_received', 'nobody'],
  ['event_soon', 'maya-berg', { clubId: {}, eventId: 5, eventName: null }],
  ['quillmar_invite_accepted', null, null],
  ['friend_invite_accepted', 'nobody', { status: [] }],
  ['warning', null, 'SPAM'],
  ['account_suspension', null, { latestExpirationTimestamp: 'soon', reasons: 'SPAM' }],
  ['event_invite', 'maya-berg', { clubId: 'quiet-corners' }],
  ['message_request', 'omid-abadi', 'mila-and-a-stranger'],
  ['content_violation', null, { contentId: 'mila-tram' }],
  ['content_violation_appeal_received', null, { contentId: '', contentType: 'POST' }],
  ['content_violation_appeal_result', null, { contentId: 'mila-tram', contentType: 'COMMENT' }],
  ...[
    'direct_message',
    'Mention',
    'post_liked',
    'post_created',
    'group_member_joined',
    'flare_near_me',
    'location_shared',
    'meetup_comment',
    'constructor',
    '',
  ].map((type): News => [type, 'maya-berg', { clubId: 'quiet-corners' }]),
]

/** In the last round, what the notifications are about is gone. */
const isGone = (round: number) => round === ROUNDS - 1

/** The item of a list whose turn it is. */
const pick = <Item>(list: readonly Item[], round: number) => list[round % list.length]!

function createInvitations({ accounts, clubMembers, clubs, friends }: BackendData, round: number): News[] {
  const person = (place: number) => accounts.crowd[place + round]!.id
  // Mila's friends are the first people in the crowd.
  const [friendId, strangerId, hostId] = [person(0), person(30), person(40)]
  const { id: clubId, name: clubName } = clubs.filter(
    ({ isPrivate, memberIds }) => !isPrivate && !memberIds.includes('mila'),
  )[round]!
  const club = isGone(round) ? { clubId: 'washed-away', clubName: 'Sandcastle Guild' } : { clubId, clubName }
  const inviteId = `${club.clubId}-to-mila`
  const isAnswered = round % 3 === 1
  if (!isAnswered) friends.byPerson.get(strangerId).invitedFriendIds.push('mila')
  if (!isAnswered && !isGone(round))
    clubMembers.invites.push({ inviteId, senderId: hostId, recipientId: 'mila', clubId })
  return [
    [
      'club_invite_received',
      hostId,
      { ...club, pendingClubInviteId: inviteId, ...(isAnswered && { status: 'declined' }) },
    ],
    isAnswered
      ? ['friend_invite_received', friendId, { status: 'accepted' }]
      : ['friend_invite_received', strangerId],
    ['friend_invite_accepted', person(10)],
    ['quillmar_invite_accepted', friendId],
  ]
}

function createMentions({ messages }: BackendData, round: number): News[] {
  const calls = messages
    .get('quiet-corners-general')
    .filter(({ metadata }) => String(metadata.markdown).startsWith('<@!mila>'))
  const call = pick(calls, round)
  const conversation = `mila-${round}`
  const remark = messages.get(conversation).findLast(({ senderId }) => senderId !== 'mila')!
  const [channelId, strangerId] = pick(
    [
      ['mila-and-a-stranger', 'omid-abadi'],
      ['mila-and-strangers', 'camille-laurent'],
    ] as const,
    round,
  )
  return [
    [
      'mention',
      call.senderId,
      {
        clubId: 'quiet-corners',
        clubName: 'Quiet Corners',
        channelId: isGone(round) ? 'quiet-corners-attic' : 'quiet-corners-general',
        chatv2MessageId: call.messageId,
      },
    ],
    [
      'direct_message_mention',
      remark.senderId,
      { channelId: isGone(round) ? 'mila-gone' : conversation, chatv2MessageId: remark.messageId },
    ],
    ['message_request', strangerId, { channelId: isGone(round) ? 'mila-gone' : channelId }],
  ]
}

function createMeetupNews({ meetups }: BackendData, round: number): News[] {
  const { id, name, clubId, creatorId } = pick([...meetups.known.values()], round)
  const meetup = isGone(round)
    ? { clubId, eventId: 'rained-off', eventName: 'Walk without an umbrella' }
    : { clubId, eventId: id, eventName: name }
  return [
    ['event_soon', creatorId, meetup],
    ['event_invite', creatorId, meetup],
  ]
}

function createDecisions(round: number): News[] {
  const isApproved = round % 2 === 0
  const contentId = isApproved ? 'mila-tram' : 'mila-rumour'
  const content = { contentId: isGone(round) ? 'mila-lost' : contentId, contentType: 'POST' }
  const result = { appealResult: isApproved ? 'SUCCESS' : 'FAIL', punishmentReason: 'MISINFORMATION' }
  const latestExpirationTimestamp = Date.now() - (30 + round) * DAY_MS
  return [
    ['warning', null],
    ['account_suspension', null, { latestExpirationTimestamp, reasons: ['SPAM'] }],
    ['content_violation_appeal_result', null, { ...content, ...result }],
    ['content_violation_appeal_received', null, content],
    ['content_violation', null, content],
  ]
}

/** 150 notifications of all kinds, newest first. */
export function createMilasNotifications(data: BackendData): Notification[] {
  const news = Array.from({ length: ROUNDS }, (_, round) => [
    ...createInvitations(data, round),
    ...createMentions(data, round),
    ...createMeetupNews(data, round),
    ...createDecisions(round),
    ...ODD.slice(round * 3, round * 3 + 3),
  ]).flat()
  return news.map(([type, senderId, metadata = {}], index) =>
    createNotification(
      type,
      senderId,
      metadata as Notification['metadata'],
      Date.now() - (4 + 3 * index ** 2) * MINUTE_MS,
    ),
  )
}

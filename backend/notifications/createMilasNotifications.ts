import type { BackendData } from '../subjects'
import { createNotification, type Notification } from './addNotification'

const MINUTE_MS = 60_000
const DAY_MS = 86_400_000
const ROUNDS = 9

type News = [type: string, senderId: string | null, metadata?: unknown]

/** One of each kind is broken, as other people's apps may have made it, and some kinds are not for the app. */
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

/** One of each kind. What those of the last round are about is gone. */
function createRound(data: BackendData, round: number): News[] {
  const { accounts, clubMembers, clubs, friends, meetups, messages } = data
  const isGone = round === ROUNDS - 1
  /** By turns, one of the list. */
  const pick = <Item>(list: readonly Item[]) => list[round % list.length]!
  const person = (offset: number) => accounts.crowd[offset + round]!.id

  const calls = messages
    .get('quiet-corners-general')
    .filter(({ metadata }) => String(metadata.markdown).includes('<@!mila>'))
  const call = pick(calls)
  const conversation = `mila-${round}`
  const remark = messages.get(conversation).findLast(({ senderId }) => senderId !== 'mila')!
  const meetup = pick([...meetups.known.values()].filter(({ clubId }) => clubId))
  const event = {
    clubId: meetup.clubId,
    eventId: isGone ? 'rained-off' : meetup.id,
    eventName: isGone ? 'Walk without an umbrella' : meetup.name,
  }
  const request = pick(['mila-and-a-stranger', 'mila-and-strangers'])

  const club = clubs.filter(({ isPrivate, memberIds }) => !isPrivate && !memberIds.includes('mila'))[round]!
  const inviteId = `${club.id}-to-mila`
  const isDeclined = round % 3 === 1
  if (!isGone && !isDeclined)
    clubMembers.invites.push({ inviteId, senderId: person(40), recipientId: 'mila', clubId: club.id })
  // The first ones of the crowd are her friends.
  const isFriend = round % 3 === 2
  const inviter = person(isFriend ? 0 : 30)
  if (!isFriend) friends.byPerson.get(inviter).invitedFriendIds.push('mila')

  const isApproved = round % 2 === 0
  const content = { contentId: isApproved ? 'mila-tram' : 'mila-rumour', contentType: 'POST' }
  const lost = isGone ? { contentId: 'mila-lost', contentType: 'POST' } : content

  return [
    [
      'club_invite_received',
      person(40),
      {
        clubId: isGone ? 'washed-away' : club.id,
        clubName: isGone ? 'Sandcastle Guild' : club.name,
        pendingClubInviteId: inviteId,
        ...(isDeclined && { status: 'declined' }),
      },
    ],
    [
      'mention',
      call.senderId,
      {
        clubId: 'quiet-corners',
        clubName: 'Quiet Corners',
        channelId: isGone ? 'quiet-corners-attic' : 'quiet-corners-general',
        chatv2MessageId: call.messageId,
      },
    ],
    [
      'direct_message_mention',
      remark.senderId,
      { channelId: isGone ? 'mila-gone' : conversation, chatv2MessageId: remark.messageId },
    ],
    ['friend_invite_received', inviter, isFriend ? { status: 'accepted' } : {}],
    ['event_soon', meetup.creatorId, event],
    ['quillmar_invite_accepted', person(0)],
    ['friend_invite_accepted', person(10)],
    ['warning', null],
    [
      'account_suspension',
      null,
      { latestExpirationTimestamp: Date.now() - (30 + round) * DAY_MS, reasons: ['SPAM'] },
    ],
    ['event_invite', meetup.creatorId, event],
    [
      'message_request',
      pick(['omid-abadi', 'camille-laurent']),
      { channelId: isGone ? 'mila-gone' : request },
    ],
    ['content_violation', null, lost],
    ['content_violation_appeal_received', null, lost],
    [
      'content_violation_appeal_result',
      null,
      { ...lost, appealResult: isApproved ? 'SUCCESS' : 'FAIL', punishmentReason: 'MISINFORMATION' },
    ],
  ]
}

/** 150 of all kinds, newest first. */
export function createMilasNotifications(data: BackendData): Notification[] {
  const news = Array.from({ length: ROUNDS }, (_, round) => [
    ...createRound(data, round),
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

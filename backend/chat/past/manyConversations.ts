import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createCrowd } from '../../accounts/crowd'
import { photoOf } from '../../images/images'
import { getQuirinsFriends } from '../../users/friends/createFriends'
import type { Channel } from '../chat'
import type { StoredMessage } from '../messages/StoredMessage'
import { createMessages } from './createMessages'
import { createSmallTalk } from './createSmallTalk'

const MINUTE_MS = 60_000

const GROUP_NAMES = [
  'Bakery breakfast',
  'Late trams',
  'Lake swimmers',
  'Duck counters',
  'Museum nights',
  'Bridge photographers',
  'Sunday soup',
  'Rain or shine',
  'Lighthouse weekend',
  'Cake after raids',
]

interface Known {
  /** The person who has so many conversations. */
  ownerId: string
  channel: Channel
  /** How many messages it has, and how long ago the last one came. */
  count: number
  minutesAgo: number
  unreadCount: number
}

interface Owner {
  id: string
  /** The people in the person's conversations, the most recent ones first. */
  people: readonly string[]
  /** The conversation with the most messages, and how many of them are unread. */
  longest: { index: number; count: number; unreadCount: number }
}

/** A third of them are between two people, and a third are groups without a name. */
function create({ id, people, longest }: Owner, index: number): Known {
  const others = people.slice(index * 2, index * 2 + (index % 3 === 1 ? 1 : 2 + (index % 4)))
  const name = index % 3 === 0 ? (GROUP_NAMES[index / 3] ?? `Walk number ${index / 3}`) : ''
  const isLongest = index === longest.index
  return {
    ownerId: id,
    channel: {
      id: `${id}-${index}`,
      name,
      memberIds: [id, ...others],
      isGroup: others.length > 1,
      photoId: name && index % 2 ? photoOf(name, `${id}-${index}`) : null,
    },
    count: isLongest ? longest.count : 3 + (index % 5),
    minutesAgo: 4 + Math.round(index ** 3 / 3),
    unreadCount: isLongest ? longest.unreadCount : [0, 1, 0, 0, 3, 0, 0][index % 7]!,
  }
}

const request = (ownerId: string, id: string, memberIds: string[], minutesAgo: number): Known => ({
  ownerId,
  channel: {
    id: `${ownerId}-and-${id}`,
    name: '',
    memberIds: [...memberIds, ownerId],
    isGroup: memberIds.length > 1,
    photoId: null,
    requests: { [ownerId]: 'pending' },
  },
  count: 2,
  minutesAgo,
  unreadCount: 2,
})

const crowd = createCrowd().map(({ id }) => id)

const OWNERS: readonly Owner[] = [
  { id: 'mila', people: crowd, longest: { index: 2, count: 125, unreadCount: 120 } },
  {
    id: 'quirin',
    people: [...getQuirinsFriends(), ...crowd.slice(91, 140), ...crowd.slice(0, 32)],
    // The five others have written it.
    longest: { index: 11, count: 100, unreadCount: 3 },
  },
]

/** All conversations of these people, and two that others would like to begin with each of them. */
const KNOWN: readonly Known[] = OWNERS.flatMap((owner) => [
  ...Array.from({ length: 60 }, (_, index) => create(owner, index)),
  request(owner.id, 'a-stranger', ['omid-abadi'], 95),
  request(owner.id, 'strangers', ['camille-laurent', 'kwame-owusu', 'astrid-larsen'], 1500),
])

export const createManyConversations = (): Channel[] => KNOWN.map(({ channel }) => structuredClone(channel))

/**
 * The messages are two minutes apart. People's own messages are never unread, so the owner is silent where something
 * is.
 */
export function createPastOfMany(channelId: string, now: number): StoredMessage[] | undefined {
  const known = KNOWN.find(({ channel }) => channel.id === channelId)
  if (!known) return undefined
  const { ownerId, channel, count, minutesAgo, unreadCount } = known
  const speakers = unreadCount ? channel.memberIds.filter((id) => id !== ownerId) : channel.memberIds
  const lines = createSmallTalk(channelId, speakers, count, now).map(({ senderId, metadata }, index) => ({
    senderId,
    markdown: String(metadata.markdown),
    time: now - (minutesAgo + (count - 1 - index) * 2) * MINUTE_MS,
  }))
  return createMessages(channelId, lines)
}

/** How far the person has read each conversation. */
export const createReading = (personId: string, now: number): Record<string, string> =>
  Object.fromEntries(
    KNOWN.filter(({ ownerId }) => ownerId === personId).map(({ channel, minutesAgo, unreadCount }) => [
      channel.id,
      messageIdFromTime(now - (minutesAgo + unreadCount * 2 - 1) * MINUTE_MS),
    ]),
  )

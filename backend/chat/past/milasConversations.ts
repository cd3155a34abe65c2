import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createCrowd } from '../../accounts/crowd'
import { photoOf } from '../../images/images'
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
  channel: Channel
  /** How many messages it has, the last of which came so long ago. */
  count: number
  minutesAgo: number
  unreadCount: number
}

const crowd = createCrowd().map(({ id }) => id)

/** Each third one is between two people, each third one is a group without a name. */
function create(index: number): Known {
  const others = crowd.slice(index * 2, index * 2 + (index % 3 === 1 ? 1 : 2 + (index % 4)))
  const name = index % 3 === 0 ? (GROUP_NAMES[index / 3] ?? `Walk number ${index / 3}`) : ''
  return {
    channel: {
      id: `mila-${index}`,
      name,
      memberIds: ['mila', ...others],
      isGroup: others.length > 1,
      photoId: name && index % 2 ? photoOf(name, `mila-${index}`) : null,
    },
    count: index === 2 ? 125 : 3 + (index % 5),
    minutesAgo: 4 + Math.round(index ** 3 / 3),
    unreadCount: index === 2 ? 120 : [0, 1, 0, 0, 3, 0, 0][index % 7]!,
  }
}

const request = (id: string, memberIds: string[], minutesAgo: number): Known => ({
  channel: {
    id,
    name: '',
    memberIds: [...memberIds, 'mila'],
    isGroup: memberIds.length > 1,
    photoId: null,
    requests: { mila: 'pending' },
  },
  count: 2,
  minutesAgo,
  unreadCount: 2,
})

/** All in which somebody with very many conversations is, and two that others would like to have with her. */
const KNOWN: readonly Known[] = [
  ...Array.from({ length: 60 }, (_, index) => create(index)),
  request('mila-and-a-stranger', ['omid-abadi'], 95),
  request('mila-and-strangers', ['camille-laurent', 'kwame-owusu', 'astrid-larsen'], 1500),
]

export const createMilasConversations = (): Channel[] => KNOWN.map(({ channel }) => structuredClone(channel))

/** They were written two minutes apart. Nobody writes to herself, so Mila is silent where she has not read yet. */
export function createMilasPast(channelId: string, now: number): StoredMessage[] | undefined {
  const known = KNOWN.find(({ channel }) => channel.id === channelId)
  if (!known) return undefined
  const { channel, count, minutesAgo, unreadCount } = known
  const speakers = unreadCount ? channel.memberIds.filter((id) => id !== 'mila') : channel.memberIds
  const lines = createSmallTalk(channelId, speakers, count, now).map(({ senderId, metadata }, index) => ({
    senderId,
    markdown: String(metadata.markdown),
    time: now - (minutesAgo + (count - 1 - index) * 2) * MINUTE_MS,
  }))
  return createMessages(channelId, lines)
}

/** Where she has stopped reading. */
export const createMilasReading = (now: number): Record<string, string> =>
  Object.fromEntries(
    KNOWN.map(({ channel, minutesAgo, unreadCount }) => [
      channel.id,
      messageIdFromTime(now - (minutesAgo + unreadCount * 2 - 1) * MINUTE_MS),
    ]),
  )

import { randomUUID } from 'node:crypto'
import { isEqual } from 'es-toolkit'
import type { BackendData } from '../subjects'
import type { Channel } from './chat'

/** The conversation between these people, which begins when there is none yet. Groups can have several. */
export function openConversation(
  { channels }: BackendData['chat'],
  memberIds: string[],
  isRequest = false,
): Channel {
  const isPair = memberIds.length === 2
  const known = channels.find((channel) => isEqual(channel.memberIds.toSorted(), memberIds.toSorted()))
  if (known && isPair) {
    // Those who have become friends need no request any more.
    if (!isRequest) known.isRequest = false
    return known
  }
  const id = isPair ? memberIds.join('-') : randomUUID()
  const channel: Channel = { id, name: '', photoId: null, memberIds, isRequest }
  channels.unshift(channel)
  return channel
}

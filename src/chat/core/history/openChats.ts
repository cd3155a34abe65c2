import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import type { HistoryLimits } from './ChannelHistory'
import { ChatManager } from './ChatManager'
import type { Channel } from './fetchMessagesFromChatv2'

const KEPT_CHATS = 20

/** Closed conversations, the latest one last. Their messages show at once when they open again, even offline. */
const getClosed = perSession(() => new Map<string, ChatManager>())

export function openChat(environment: Environment, channel: Channel, limits: HistoryLimits): ChatManager {
  const known = getClosed(environment).get(channel.id)
  known?.limit(limits)
  return known ?? new ChatManager(environment, channel, limits)
}

export function closeChat(environment: Environment, { id }: Channel, manager: ChatManager): void {
  manager.close()
  const managers = getClosed(environment)
  managers.delete(id)
  managers.set(id, manager)
  for (const [id, { hasUnsent }] of [...managers].slice(0, -KEPT_CHATS)) if (!hasUnsent) managers.delete(id)
}

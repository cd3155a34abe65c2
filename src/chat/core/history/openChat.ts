import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import type { HistoryLimits } from './ChannelHistory'
import { ChatManager } from './ChatManager'
import type { Channel } from './fetchMessagesFromChatv2'

const KEPT_CHATS = 20

/** The latest one comes last. */
const getChats = perSession(() => new Map<string, ChatManager>())

/**
 * Each conversation has one manager in a session. After it has closed, its messages show at once when it opens again,
 * even offline, and it still sends what has not arrived. Without `limits`, it keeps those that it has.
 */
export function openChat(environment: Environment, channel: Channel, limits?: HistoryLimits): ChatManager {
  const chats = getChats(environment)
  const manager = chats.get(channel.id) ?? new ChatManager(environment, channel, limits)
  if (limits) manager.limit(limits)
  chats.delete(channel.id)
  chats.set(channel.id, manager)
  for (const [id, { hasUnsent }] of [...chats].slice(0, -KEPT_CHATS)) if (!hasUnsent) chats.delete(id)
  return manager
}

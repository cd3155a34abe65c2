import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import type { HistoryLimits } from './ChannelHistory'
import { ChatManager } from './ChatManager'
import type { Channel } from './fetchMessagesFromChatv2'

const KEPT_CHATS = 20

/** By the ids of the conversations. The one that was opened last comes last. */
const getChats = perSession(() => new Map<string, ChatManager>())

/**
 * Returns the conversation's manager, which stays when people close the conversation. So what has not arrived is still
 * sent, and messages show at once when it is opened again, even offline. Without `limits`, earlier ones still apply.
 */
export function getChatManager(
  environment: Environment,
  channel: Channel,
  limits?: HistoryLimits,
): ChatManager {
  const chats = getChats(environment)
  const manager = chats.get(channel.id) ?? new ChatManager(environment, channel, limits)
  if (limits) manager.limit(limits)
  chats.delete(channel.id)
  chats.set(channel.id, manager)
  for (const [id, { hasUnsent }] of [...chats].slice(0, -KEPT_CHATS)) if (!hasUnsent) chats.delete(id)
  return manager
}

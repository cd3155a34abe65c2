import type { Environment } from 'relay-runtime'
import type { HistoryLimits } from './ChannelHistory'
import { ChatManager } from './ChatManager'
import type { Channel } from './fetchMessagesFromChatv2'

/** Closed conversations with something that could not be sent, so that it is there when they open again. */
const waiting = new WeakMap<Environment, Map<string, ChatManager>>()

const getWaiting = (environment: Environment): Map<string, ChatManager> => {
  const managers = waiting.get(environment) ?? new Map()
  waiting.set(environment, managers)
  return managers
}

export const openChat = (environment: Environment, channel: Channel, limits?: HistoryLimits): ChatManager =>
  getWaiting(environment).get(channel.id) ?? new ChatManager(environment, channel, limits)

export function closeChat(environment: Environment, { id }: Channel, manager: ChatManager): void {
  manager.close()
  const managers = getWaiting(environment)
  if (manager.hasUnsent) managers.set(id, manager)
  else managers.delete(id)
}

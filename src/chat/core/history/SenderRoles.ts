import { throttle } from 'es-toolkit'
import { logError } from '@/core/reporting/logError'
import type { ChatMessage } from '../message/ChatMessage'
import type { MessageStore } from '../store/MessageStore'
import type { ChannelHistory } from './ChannelHistory'

/** The shortest time between two requests, however many people start writing at once. */
const INTERVAL_MS = 500
/** How many messages to ask for. Hardly more arrive in that time, and missed senders are looked up next time. */
const COUNT = 10

/** Looks up the roles that senders have in the club. Only the history has them, pushed messages don't. */
export class SenderRoles {
  private readonly knownIds = new Set<string>()

  constructor(
    private readonly store: MessageStore,
    private readonly history: ChannelHistory,
  ) {}

  /** For messages from the history, with which their senders' roles are known. */
  addKnown(messages: readonly ChatMessage[]): void {
    for (const { sender } of messages) this.knownIds.add(sender.id)
  }

  /** Looks up the message's sender, unless they are known from the history. */
  lookUpSender({ sender }: ChatMessage): void {
    if (!this.knownIds.has(sender.id)) this.fetchRoles()
  }

  private readonly fetchRoles = throttle(
    async () => {
      try {
        const { messages } = await this.history.fetchPage({ count: COUNT, direction: 'up' })
        for (const { id, sender } of messages.filter(({ sender }) => sender.clubRoles?.length)) {
          const change = (message: ChatMessage) =>
            message.sender.clubRoles?.length ? message : { ...message, sender }
          this.store.change({ id, change })
        }
      } catch (error) {
        logError('learnRoles', 'receive', 'ChatManager', error)
      }
    },
    INTERVAL_MS,
    { edges: ['trailing'] },
  )
}

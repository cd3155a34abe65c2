import { throttle } from 'es-toolkit'
import { logError } from '@/core/reporting/logError'
import type { ChatMessage } from '../message/ChatMessage'
import type { MessageStore } from '../store/MessageStore'
import type { ChannelHistory } from './ChannelHistory'

/** However many people begin to write at once, the history is asked no more often for their roles. */
const INTERVAL_MS = 500
/** More don't come in that time. Whoever is not among them is looked for again when they write next. */
const COUNT = 10

/** Only the history says which roles somebody has in the club. Pushed messages come without them. */
export class SenderRoles {
  private readonly knownIds = new Set<string>()

  constructor(
    private readonly store: MessageStore,
    private readonly history: ChannelHistory,
  ) {}

  /** The history has shown these messages. */
  note(messages: readonly ChatMessage[]): void {
    for (const { sender } of messages) this.knownIds.add(sender.id)
  }

  /** Asks the history for whoever has not been there yet. With their next messages they are known. */
  learnOf({ sender }: ChatMessage): void {
    if (!this.knownIds.has(sender.id)) this.learn()
  }

  private readonly learn = throttle(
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

import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { onNetworkReturn } from '@/core/http/networkReturns'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { createBotMessage } from '../message/chatMessageBuilders'
import type { MessageStore } from '../store/MessageStore'
import { getSendQueue } from './SendQueue'
import { UnsentMessageStore } from './UnsentMessageStore'

/** Photos take their time. */
const UPLOAD_MS = 2 * TimeMs.MINUTE

/** How a message gets to the server. */
export interface Delivery {
  /** Gives the server id. Rejects with the whole error. It can be called again: the server knows the message's own id. */
  publish: () => Promise<string | null | undefined>
  /** Pictures go with it, so it may take longer. */
  isUpload?: boolean
}

interface Written {
  message: ChatMessage
  delivery: Delivery
  /** In the queue. */
  turn: number
}

interface Undelivered extends Written {
  /** The backend does not want it, so it is only sent again when the person says so. */
  isRefused: boolean
}

/** Somebody else's device may have copied the id. */
const getKey = ({ id, sender }: ChatMessage) => `${sender.id} ${id}`

/** What the person writes in one conversation, until it has arrived. */
export class Outbox {
  /** Who waits for the push gateway to repeat a message to its sender. */
  private readonly arrivals = new Map<string, () => void>()
  private readonly undelivered = new Map<string, Undelivered>()
  /** Deleted before they had arrived. */
  private readonly withdrawn = new Set<string>()
  private stopListening: (() => void) | undefined

  constructor(
    private readonly environment: Environment,
    private readonly channelId: string,
    private readonly store: MessageStore,
    /** By the server id. */
    private readonly deleteThere: (chatv2MessageId: string) => Promise<void>,
  ) {}

  /** The message stands in the list at once. Resolves with whether it has arrived. */
  send(message: ChatMessage, delivery: Delivery): Promise<boolean> {
    this.store.changeNow({ add: message })
    return this.deliver({ message, delivery, turn: getSendQueue(this.environment).takeTurn() })
  }

  /** For the person. If the app is trying again by itself just then, they hear how that ends. */
  async sendAgain(id: string): Promise<void> {
    const note = this.findNote(id)
    if (note) this.store.change({ remove: note.id })
    this.store.changeNow({ id, change: (message) => ({ ...message, failedToSend: undefined }) })
    await this.tryAgain(id)
  }

  /** For when there is a connection again. What stands in the list stays as it is until the message has arrived. */
  sendAllAgain(): void {
    this.stopListening?.()
    this.stopListening = undefined
    getSendQueue(this.environment).noticeReconnection()
    for (const [id, { isRefused }] of [...this.undelivered]) if (!isRefused) void this.tryAgain(id)
  }

  /** The server has this message: the push gateway tells of each one, also to its sender, and the history shows it. */
  hear(message: ChatMessage): void {
    this.arrivals.get(getKey(message))?.()
    UnsentMessageStore.forget(message.id)
    this.deleteWithdrawn(message.id, message.chatv2MessageId!)
  }

  /** The person has deleted it before it has arrived. It is deleted there as soon as it turns up. */
  withdraw(id: string): void {
    this.withdrawn.add(id)
    UnsentMessageStore.forget(id)
  }

  private isUnsent(id: string): boolean {
    return this.store.get().unsent.some((message) => message.id === id)
  }

  private findNote(id: string): ChatMessage | undefined {
    return this.store.get().unsent.find(({ metadata }) => metadata.originalMessage?.id === id)
  }

  /** The same message once more: should it have arrived after all, the backend knows its id. */
  private async tryAgain(id: string): Promise<void> {
    const written = this.undelivered.get(id)
    this.undelivered.delete(id)
    // It may have turned up since.
    if (written && this.isUnsent(id)) await this.deliver(written)
  }

  private async deliver({ message, delivery, turn }: Written): Promise<boolean> {
    const { id } = message
    const key = getKey(message)
    const isTyped = message.messageType === ChatMessageType.MARKDOWN
    if (isTyped && !hasEnded(this.environment)) UnsentMessageStore.keep(this.channelId, message)
    const arrival = new Promise<void>((resolve) => this.arrivals.set(key, resolve))
    const send = async () => {
      // While it waited for its turn, it may have turned up, or the person has deleted it.
      if (!this.isUnsent(id)) return
      const chatv2MessageId = await delivery.publish()
      if (!chatv2MessageId) return arrival
      this.deleteWithdrawn(id, chatv2MessageId)
      // Also when the message was given up long ago.
      this.store.changeNow({ add: { ...message, chatv2MessageId } })
    }
    try {
      const answerMs = delivery.isUpload ? UPLOAD_MS : undefined
      await getSendQueue(this.environment).add({ send, arrival, answerMs, turn })
      UnsentMessageStore.forget(id)
      return true
    } catch (failure) {
      // A page of the history may have brought it, or the person has deleted it.
      if (!this.isUnsent(id)) return !this.withdrawn.has(id)
      // There is nobody left who could send it.
      if (hasEnded(this.environment)) return false
      const isRefused = getFailureKind(failure) === 'refused'
      if (isRefused) UnsentMessageStore.forget(id)
      this.undelivered.set(id, { message, delivery, turn, isRefused })
      this.stopListening ??= onNetworkReturn(() => this.sendAllAgain())
      // Whoever has dismissed the note gets no other one, unless the app stops trying by itself.
      const isKnown = isRefused ? this.findNote(id) : this.store.find(id)?.failedToSend
      if (isKnown) return false
      this.store.change({ id, change: (message) => ({ ...message, failedToSend: true }) })
      this.store.changeNow({ add: createBotMessage('MESSAGE_COULD_NOT_BE_DELIVERED', message) })
      return false
    } finally {
      this.arrivals.delete(key)
    }
  }

  private deleteWithdrawn(id: string, chatv2MessageId: string) {
    if (!this.withdrawn.delete(id)) return
    this.deleteThere(chatv2MessageId).catch((error) =>
      logError('DeleteMessageMutation', 'deleteWithdrawn', 'ChatManager', error),
    )
  }
}

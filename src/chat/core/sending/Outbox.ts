import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { nextNetworkRecovery, onNetworkRecovery } from '@/core/http/networkRecoveries'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { createBotMessage } from '../message/chatMessageBuilders'
import type { MessageStore } from '../store/MessageStore'
import { getSendQueue } from './SendQueue'
import { isOutdated, UnsentMessageStore } from './UnsentMessageStore'
import { uploadOnce } from './uploadOnce'
import { type WithdrawnMessage, WithdrawnMessageStore } from './WithdrawnMessageStore'

/** Photos take their time. */
const UPLOAD_MS = 2 * TimeMs.MINUTE

/** After this many failures, the backend is probably refusing without saying so. */
const MAX_DELETIONS = 10

/** What still makes sense after the app was closed. The players of a raid are gone by then. */
const KEPT_TYPES: readonly string[] = [ChatMessageType.MARKDOWN, ChatMessageType.STICKER]

/** How a message gets to the server. */
export interface Delivery {
  /**
   * Resolves to the server id, and rejects with the whole error. It can be called again, since the server recognises
   * the message by its own id.
   */
  publish: () => Promise<string | null | undefined>
  /** The message has pictures, so it may take longer. */
  isUpload?: boolean
}

interface Written {
  message: ChatMessage
  delivery: Delivery
  /** Its place in the queue. */
  turn: number
}

interface Undelivered extends Written {
  /** The backend has refused it, so it is sent again only if the person asks for that. */
  isRefused: boolean
}

/** Somebody else's device may have copied the id. */
const getKey = ({ id, sender }: WithdrawnMessage) => `${sender.id} ${id}`

/** What the person writes in one conversation, until it has arrived. */
export class Outbox {
  /** For each message that is being sent: what to call when it shows up in a push or in the history. */
  private readonly arrivals = new Map<string, () => void>()
  private readonly undelivered = new Map<string, Undelivered>()
  /** The keys of messages that were deleted before they arrived. */
  private readonly withdrawn = new Set<string>()
  private stopListening: (() => void) | undefined
  /** The shortest time between two messages, in slow mode. */
  pauseMs = 0
  /** When the last message arrived or failed, by the page's own clock. */
  private endedAt = -Infinity

  constructor(
    private readonly environment: Environment,
    private readonly channelId: string,
    private readonly store: MessageStore,
    /** Deletes a message from the server, by its server id. */
    private readonly deleteFromServer: (chatv2MessageId: string) => Promise<void>,
  ) {}

  /** The message shows in the list at once. Resolves to whether it has arrived. */
  send(message: ChatMessage, delivery: Delivery): Promise<boolean> {
    this.store.changeNow({ add: message })
    return this.deliver({ message, delivery, turn: getSendQueue(this.environment).takeTurn() })
  }

  /** For when the person asks for it. If the app is already trying again by itself, they see the result of that. */
  async resend(id: string): Promise<void> {
    const note = this.findNote(id)
    if (note) this.store.change({ remove: note.id })
    this.store.changeNow({ id, change: (message) => ({ ...message, failedToSend: undefined }) })
    await this.retry(id)
  }

  /** For when there is a connection again. The list doesn't change until the messages have arrived. */
  resendAll(): void {
    this.stopListening?.()
    this.stopListening = undefined
    getSendQueue(this.environment).noticeReconnection()
    for (const [id, { isRefused, message }] of [...this.undelivered])
      if (!isRefused && !isOutdated(message)) void this.retry(id)
  }

  /**
   * For each message that the server has. It comes from the history, or from the push gateway, which also repeats
   * messages to their sender.
   */
  markDelivered(message: ChatMessage): void {
    this.arrivals.get(getKey(message))?.()
    UnsentMessageStore.forget(message.id)
    void this.deleteWithdrawn(message, message.chatv2MessageId!)
  }

  /** For a message that is deleted before it has arrived. The server's copy is deleted as soon as it turns up. */
  withdraw(message: WithdrawnMessage): void {
    this.withdrawn.add(getKey(message))
    UnsentMessageStore.forget(message.id)
    // It no longer holds up what was written after it.
    this.arrivals.get(getKey(message))?.()
  }

  private isUnsent(id: string): boolean {
    return this.store.get().unsent.some((message) => message.id === id)
  }

  private findNote(id: string): ChatMessage | undefined {
    return this.store.get().unsent.find(({ metadata }) => metadata.originalMessage?.id === id)
  }

  /** Sends the same message again. If it did arrive after all, the backend recognises its id. */
  private async retry(id: string): Promise<void> {
    const written = this.undelivered.get(id)
    this.undelivered.delete(id)
    // It may have turned up since.
    if (written && this.isUnsent(id)) await this.deliver(written)
  }

  private async deliver({ message, delivery, turn }: Written): Promise<boolean> {
    const { id } = message
    const key = getKey(message)
    const canWait = KEPT_TYPES.includes(message.messageType)
    if (canWait && !hasEnded(this.environment)) UnsentMessageStore.keep(this.channelId, message)
    const arrival = new Promise<void>((resolve) => this.arrivals.set(key, resolve))
    const send = async () => {
      // Stickers can follow at once, and so do messages that were written without a network. Slow mode refuses both.
      const waitMs = this.endedAt + this.pauseMs - performance.now()
      if (waitMs > 0) await delay(waitMs)
      // While it waited for its turn, it may have turned up, or the person has deleted it.
      if (!this.isUnsent(id)) return
      const chatv2MessageId = await (delivery.isUpload
        ? uploadOnce(id, delivery.publish)
        : delivery.publish())
      if (!chatv2MessageId) return arrival
      void this.deleteWithdrawn(message, chatv2MessageId)
      // This applies even if the app gave up on the message long ago.
      this.store.changeNow({ add: { ...message, chatv2MessageId } })
    }
    try {
      const answerMs = delivery.isUpload ? UPLOAD_MS : undefined
      await getSendQueue(this.environment).add({ send, arrival, answerMs, turn })
      UnsentMessageStore.forget(id)
      return true
    } catch (failure) {
      // A page of the history may have brought it, or the person has deleted it.
      if (!this.isUnsent(id)) return !this.withdrawn.has(key)
      // The session is over, so there is nobody to send it for.
      if (hasEnded(this.environment)) return false
      const isRefused = getFailureKind(failure) === 'refused'
      if (isRefused) UnsentMessageStore.forget(id)
      this.undelivered.set(id, { message, delivery, turn, isRefused })
      this.stopListening ??= onNetworkRecovery(() => this.resendAll())
      // Nobody should wait for a message that the app has stopped sending.
      const noteKey = isRefused ? 'YOUR_MESSAGE_CANNOT_BE_SENT' : 'MESSAGE_COULD_NOT_BE_DELIVERED'
      const note = this.findNote(id)
      // A note that was dismissed doesn't come back, unless the backend refuses the message and the app stops trying.
      const isKnown = isRefused ? note?.metadata.noteKey === noteKey : this.store.find(id)?.failedToSend
      if (isKnown) return false
      if (note) this.store.change({ remove: note.id })
      this.store.change({ id, change: (message) => ({ ...message, failedToSend: true }) })
      this.store.changeNow({ add: createBotMessage(noteKey, message) })
      return false
    } finally {
      // Without an answer, it may have arrived all the same.
      this.endedAt = performance.now()
      this.arrivals.delete(key)
    }
  }

  /** Keeps trying, because the network that delayed the message may fail this as well, and others can read it until then. */
  private async deleteWithdrawn(message: ChatMessage, chatv2MessageId: string): Promise<void> {
    if (!this.withdrawn.delete(getKey(message))) return
    for (let tries = 0; tries < MAX_DELETIONS; tries++) {
      try {
        await this.deleteFromServer(chatv2MessageId)
        break
      } catch (error) {
        if (!tries) logError('DeleteMessageMutation', 'deleteWithdrawn', 'ChatManager', error)
        await nextNetworkRecovery()
      }
    }
    WithdrawnMessageStore.remove(message.id)
  }
}

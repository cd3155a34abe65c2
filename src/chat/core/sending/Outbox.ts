import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { REFUSAL_WITHOUT_REASON } from '@/core/graphql/graphQLErrors'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import type { MessageDeleter } from '../actions/MessageDeleter'
import type { ChannelHistory } from '../history/ChannelHistory'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { createBotMessage } from '../message/chatMessageBuilders'
import { messageIdFromTime } from '../message/messageId'
import type { MessageStore } from '../store/MessageStore'
import { getSendQueue } from './SendQueue'
import { UnsentMessageStore } from './UnsentMessageStore'
import { uploadOnce } from './uploadOnce'

/** Photos take their time. */
const UPLOAD_MS = 2 * TimeMs.MINUTE

/**
 * Sends a message. Resolves to its server id, and rejects with the whole error. It can be called again, since the server
 * recognises the message by its own id.
 */
export type Publish = () => Promise<string | null | undefined>

/** Sends any text or sticker to one conversation, with its pictures. Settles like `Publish`. */
export type PublishMessage = (message: ChatMessage, files: readonly File[]) => ReturnType<Publish>

/** A message that has not arrived: it is waiting for its turn, being sent, or set aside with a note. */
interface Unsent {
  message: ChatMessage
  publish: Publish
  /** Its place in the queue. */
  turn: number
  /** While it is waiting or being sent: what to call when it shows up in a push or in the history. */
  arrive?: () => void
  /** The backend has refused it, so it is sent again only if the person asks for that. */
  isRefused?: boolean
}

/** What the person writes in one conversation, until it has arrived. */
export class Outbox {
  /** By the ids of the messages. */
  private readonly unsent = new Map<string, Unsent>()
  /** The shortest time between two messages, in slow mode. */
  pauseMs = 0
  /** Whether the conversation is open. A refused message stays on the device until its author comes and sees the note. */
  isOpen = false
  /** When the last message arrived or failed, by the page's own clock. */
  private endedAt = -Infinity

  constructor(
    private readonly environment: Environment,
    private readonly channelId: string,
    private readonly store: MessageStore,
    private readonly history: ChannelHistory,
    private readonly deleter: MessageDeleter,
  ) {}

  /** The message shows in the list at once. Resolves to whether it has arrived. */
  send(message: ChatMessage, publish: Publish): Promise<boolean> {
    return this.deliver(this.add(message, publish))
  }

  /**
   * Sends what had not arrived when the app was closed, or shows it with a note if the person has to decide. Call
   * this at the app's start, and whenever the conversation opens.
   */
  async resume(writerId: string, publishMessage: PublishMessage): Promise<void> {
    for (const message of await UnsentMessageStore.load(this.channelId, writerId)) {
      if (message.metadata.isWithdrawn) {
        void this.deleter.delete(message)
        continue
      }
      if (this.isOpen && this.unsent.get(message.id)?.isRefused) UnsentMessageStore.forget(message.id)
      // It is already here.
      if (this.store.has(message.id)) continue
      const unsent = this.add(message, () => this.publishKept(message, publishMessage))
      if (this.maySendUnasked(unsent)) void this.deliver(unsent)
      else {
        this.setAside(unsent)
        // Perhaps only the answer was lost. Then this finds the message, and it no longer counts as undelivered.
        this.history.fetchAround(messageIdFromTime(message.sentAt)).catch(() => {})
      }
    }
  }

  /** For when the person asks for it. If the app is already trying again by itself, they see the result of that. */
  async resend(id: string): Promise<void> {
    this.removeNote(id)
    this.store.changeNow({ id, change: (message) => ({ ...message, failedToSend: undefined }) })
    const unsent = this.unsent.get(id)
    if (unsent) await this.deliver(unsent)
  }

  /** For when there may be a connection again. The list doesn't change until the messages have arrived. */
  resendAll(): void {
    for (const unsent of this.unsent.values()) if (this.maySendUnasked(unsent)) void this.deliver(unsent)
  }

  /**
   * Call this for each message that the server is known to have: from its answer, from the history, or from the push
   * gateway, which also repeats messages to their sender.
   */
  markDelivered(message: ChatMessage): void {
    // The list may not show the page of the history that has brought it.
    if (this.unsent.has(message.id)) this.store.changeNow({ add: message })
    this.forget(message.id)
    void this.deleter.deleteWithdrawn(message)
  }

  /** For a message that has arrived or was deleted. It no longer holds up what was written after it. */
  forget(id: string): void {
    UnsentMessageStore.forget(id)
    this.unsent.get(id)?.arrive?.()
    this.unsent.delete(id)
  }

  private add(message: ChatMessage, publish: Publish): Unsent {
    const unsent = { message, publish, turn: getSendQueue(this.environment).takeTurn() }
    this.unsent.set(message.id, unsent)
    this.store.changeNow({ add: message })
    return unsent
  }

  /** After a day, a message like "I'm on my way" may mislead people. At a place, others may have come since. */
  private maySendUnasked({ message: { sentAt }, isRefused }: Unsent): boolean {
    return !isRefused && getBackendNow() - sentAt < TimeMs.DAY && this.history.isInTime(sentAt)
  }

  /** The same message may be sent several times, since the backend recognises its id. */
  private async deliver(unsent: Unsent): Promise<boolean> {
    // It is already being sent, or the session is over and there is nobody to send it for.
    if (unsent.arrive || hasEnded(this.environment)) return false
    const { message, publish, turn } = unsent
    const { id, messageType, attachments } = message
    const isUpload = attachments.length > 0
    // These are for the players of a raid, who are gone by the next start.
    if (messageType !== ChatMessageType.CANNED) UnsentMessageStore.keep(this.channelId, message)
    const arrival = new Promise<void>((resolve) => {
      unsent.arrive = resolve
    })
    const send = async () => {
      // Stickers can follow at once, and so do messages that were written without a network. Slow mode refuses both.
      const waitMs = this.endedAt + this.pauseMs - performance.now()
      if (waitMs > 0) await delay(waitMs)
      // While it waited for its turn, it may have turned up, or the person has deleted it.
      if (!this.unsent.has(id)) return
      const chatv2MessageId = await (isUpload ? uploadOnce(id, publish) : publish())
      if (!chatv2MessageId) return arrival
      // This applies even if the app gave up on the message long ago.
      this.markDelivered({ ...message, chatv2MessageId })
    }
    try {
      const answerMs = isUpload ? UPLOAD_MS : undefined
      await getSendQueue(this.environment).add({ send, arrival, answerMs, turn })
      return true
    } catch (failure) {
      this.setAside(unsent, getFailureKind(failure) === 'refused')
      return false
    } finally {
      // Without an answer, it may have arrived all the same.
      this.endedAt = performance.now()
      unsent.arrive = undefined
    }
  }

  /** Leaves a message until there is a connection again, with a note that it was not delivered. */
  private setAside(unsent: Unsent, isRefused = false): void {
    const { message } = unsent
    const { id } = message
    unsent.isRefused = isRefused
    void nextNetworkRecovery().then(() => this.resendAll())
    if (isRefused && this.isOpen) UnsentMessageStore.forget(id)
    // A dismissed note only comes back if the message is refused, so that nobody keeps waiting for it.
    if (!isRefused && this.store.find(id)?.failedToSend) return
    this.removeNote(id)
    this.store.change({ id, change: (message) => ({ ...message, failedToSend: true }) })
    const noteKey = isRefused ? 'YOUR_MESSAGE_CANNOT_BE_SENT' : 'MESSAGE_COULD_NOT_BE_DELIVERED'
    this.store.changeNow({ add: createBotMessage(noteKey, message) })
  }

  private removeNote(id: string): void {
    const note = this.store.get().unsent.find(({ metadata }) => metadata.originalMessage?.id === id)
    if (note) this.store.change({ remove: note.id })
  }

  /** Sends a message from before the app was closed. */
  private async publishKept(message: ChatMessage, publishMessage: PublishMessage): ReturnType<Publish> {
    // The device had no room for its pictures.
    if (message.attachments.some(({ url }) => !url)) throw REFUSAL_WITHOUT_REASON
    const files = message.attachments.map(({ url, filename = '' }) => dataUrlToFile(url, filename))
    return publishMessage(message, files)
  }
}

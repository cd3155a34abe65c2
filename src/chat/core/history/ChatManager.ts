import { delay } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { onNetworkReturn } from '@/core/http/networkReturns'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { DeleteMessageMutation } from '../actions/DeleteMessageMutation'
import type { ChatMessage } from '../message/ChatMessage'
import { createBotMessage } from '../message/chatMessageBuilders'
import { getMessageTime, isMessageId, messageIdFromTime, messageIdToTime } from '../message/messageId'
import { ReactionSender } from '../reactions/ReactionSender'
import { getSendQueue, isRefusal } from '../sending/SendQueue'
import {
  addPage,
  type Direction,
  divide,
  type LoadedWindow,
  type MessagePage,
  startWith,
} from '../store/LoadedMessages'
import { MessageStore } from '../store/MessageStore'
import { type Channel, fetchMessagesFromChatv2, type PageRequest } from './fetchMessagesFromChatv2'

/** The newest messages, with which a conversation opens. */
const FIRST_PAGE = 99
/** A page that comes while somebody scrolls, and each half around a message. */
const PAGE = 50

const RETRY_MS = 3 * TimeMs.SECOND

/** Photos take their time. */
const UPLOAD_MS = 2 * TimeMs.MINUTE

/** How a message gets to the server. */
export interface Delivery {
  /** Gives the server id. Rejects with the whole error. It can be called again: the server knows the message's own id. */
  publish: () => Promise<string | null | undefined>
  /** Pictures go with it, so it may take longer. */
  isUpload?: boolean
}

export interface ChatManagerOptions {
  /** Milliseconds since 1970. Messages from before or after are not part of this chat. */
  minTimestamp?: number
  maxTimestamp?: number
}

interface Undelivered {
  message: ChatMessage
  delivery: Delivery
  /** The backend does not want it, so it is only sent again when the person says so. */
  isRefused?: boolean
}

/** Somebody else's device may have copied the id. */
const getArrivalKey = ({ id, sender }: ChatMessage) => `${sender.id} ${id}`

/** One open conversation: which part of it is loaded, and what becomes of a message that is sent or received. */
export class ChatManager {
  readonly store = new MessageStore()
  readonly reactions: ReactionSender
  /** Counts the beginnings. A page from before the last one is not wanted any more. */
  private beginnings = 0
  /** Settles with the last beginning. */
  private begun: Promise<unknown> = Promise.resolve()
  private catchUps = 0
  /** The next ones at either end, while they are on their way. */
  private readonly pages: { [direction in Direction]?: Promise<void> } = {}
  /** Who waits for the push gateway to repeat a message to its sender. */
  private readonly arrivals = new Map<string, () => void>()
  private readonly undelivered = new Map<string, Undelivered>()
  /** Deleted before they had arrived. */
  private readonly withdrawn = new Set<string>()
  private stopListening: (() => void) | undefined

  constructor(
    private readonly environment: Environment,
    private readonly channel: Channel,
    private readonly options: ChatManagerOptions = {},
  ) {
    this.reactions = new ReactionSender(environment, channel.id, this.store)
  }

  /** Begins with the newest messages, or with those around one. Rejects when they can't be loaded. */
  open(targetId?: string): Promise<void> {
    return this.canOpenAt(targetId) ? this.begin(() => this.fetchAround(targetId)) : this.jumpToPresent()
  }

  /** Whether this can be a message of this chat. */
  canOpenAt(targetId: string | undefined): targetId is string {
    return isMessageId(targetId) && this.isInTime(messageIdToTime(targetId))
  }

  /** Begins anew with the newest messages. */
  jumpToPresent(): Promise<void> {
    return this.begin(() => this.fetchNewest())
  }

  /** For after a time in which pushes may have been lost. It goes on until what came then is there. */
  async catchUp(): Promise<void> {
    this.sendAllAgain()
    const attempt = ++this.catchUps
    while (attempt === this.catchUps) {
      // It may have been asked for too early.
      await this.begun
      try {
        return await this.loadMissed()
      } catch {
        await delay(RETRY_MS)
      }
    }
  }

  /** Nobody looks at the messages any more. Those that are on their way are sent all the same. */
  close(): void {
    this.catchUps++
    this.beginnings++
  }

  /** Rejects when the page can't be loaded. While it is on its way, nobody asks for another one. */
  loadMore(direction: Direction): Promise<void> {
    this.pages[direction] ??= this.loadPage(direction).finally(() => {
      this.pages[direction] = undefined
    })
    return this.pages[direction]
  }

  /** From the push gateway. Says whether it is a new message that shows now. */
  receive(message: ChatMessage): boolean {
    const isNew = !this.store.knows(message.id)
    if (isNew && !this.isInTime(getMessageTime(message))) return false
    this.arrivals.get(getArrivalKey(message))?.()
    this.deleteWithdrawn(message.id, message.chatv2MessageId!)
    // Until moderation has said something else, nobody is warned of a message that has just come.
    this.store.change({ add: { ...message, moderationStatus: 'allow' } })
    return isNew && !this.store.get().hasNewer
  }

  /** The message stands in the list at once. Resolves with whether it has arrived. */
  send(message: ChatMessage, delivery: Delivery): Promise<boolean> {
    this.store.changeNow({ add: message })
    return this.deliver(message, delivery)
  }

  /** The same message once more: should it have arrived after all, the backend knows its id. */
  async sendAgain(id: string): Promise<void> {
    const written = this.undelivered.get(id)
    this.undelivered.delete(id)
    // It may have turned up since.
    if (!written || !this.isUnsent(id)) return
    const note = this.store.get().unsent.find(({ metadata }) => metadata.originalMessage?.id === id)
    if (note) this.store.change({ remove: note.id })
    this.store.changeNow({ id, change: (message) => ({ ...message, failedToSend: undefined }) })
    await this.deliver(written.message, written.delivery)
  }

  /** For everybody. A message that has not arrived yet is deleted there as soon as it turns up. Rejects if it is kept. */
  async delete({ id, chatv2MessageId }: ChatMessage): Promise<void> {
    if (chatv2MessageId) await this.deleteThere(chatv2MessageId)
    else this.withdrawn.add(id)
    this.store.changeNow({ remove: id })
  }

  /** Whether somebody would lose what they have written if this were forgotten. */
  get hasUnsent(): boolean {
    return this.store.get().unsent.length > 0
  }

  private isUnsent(id: string): boolean {
    return this.store.get().unsent.some((message) => message.id === id)
  }

  private get serverIds(): string[] {
    return this.store.get().messages.flatMap(({ chatv2MessageId }) => chatv2MessageId ?? [])
  }

  private createCheck(): () => boolean {
    const { beginnings } = this
    return () => beginnings === this.beginnings
  }

  private begin(ask: () => Promise<LoadedWindow>): Promise<void> {
    this.beginnings++
    const loading = this.store.load(async () => [await ask()], startWith, this.createCheck())
    this.begun = loading.catch(() => {})
    return loading
  }

  private async loadPage(direction: Direction): Promise<void> {
    // A full list loses messages at the other end, from which that page would go on.
    await this.pages[direction === 'up' ? 'down' : 'up']?.catch(() => {})
    const cursor = direction === 'up' ? this.serverIds[0] : this.serverIds.at(-1)
    await this.store.load(
      async () => divide(await this.fetchMessages({ count: PAGE, direction, cursor }), direction),
      (loaded, page) => addPage(loaded, page, direction),
      this.createCheck(),
    )
  }

  private async loadMissed(): Promise<void> {
    const last = this.serverIds.at(-1)
    if (!last) return this.jumpToPresent()
    const isWanted = this.createCheck()
    await this.store.load(
      async () => [await this.fetchAround(last, FIRST_PAGE)],
      this.store.catchUp,
      isWanted,
    )
    const isFollowing = !this.store.isReadingOlder && this.store.get().hasNewer
    // More has come than one page.
    if (isFollowing && isWanted()) await this.jumpToPresent()
  }

  private sendAllAgain() {
    this.stopListening?.()
    this.stopListening = undefined
    for (const [id, { isRefused }] of [...this.undelivered]) if (!isRefused) this.sendAgain(id)
  }

  private async deliver(message: ChatMessage, delivery: Delivery): Promise<boolean> {
    const { id } = message
    const arrivalKey = getArrivalKey(message)
    const arrival = new Promise<void>((resolve) => this.arrivals.set(arrivalKey, resolve))
    const send = async () => {
      if (this.withdrawn.has(id)) return
      const chatv2MessageId = await delivery.publish()
      if (!chatv2MessageId) return arrival
      this.deleteWithdrawn(id, chatv2MessageId)
      // Also when the message was given up long ago.
      this.store.changeNow({ add: { ...message, chatv2MessageId } })
    }
    try {
      const answerMs = delivery.isUpload ? UPLOAD_MS : undefined
      await getSendQueue(this.environment).add({ send, arrival, answerMs })
      return true
    } catch (failure) {
      // A page of the history may have brought it, or the person has deleted it.
      if (!this.isUnsent(id)) return !this.withdrawn.has(id)
      this.undelivered.set(id, { message, delivery, isRefused: isRefusal(failure) })
      this.stopListening ??= onNetworkReturn(() => this.sendAllAgain())
      this.store.change({ id, change: (message) => ({ ...message, failedToSend: true }) })
      this.store.changeNow({ add: createBotMessage('MESSAGE_COULD_NOT_BE_DELIVERED', message) })
      return false
    } finally {
      this.arrivals.delete(arrivalKey)
    }
  }

  private async deleteThere(chatv2MessageId: string): Promise<void> {
    try {
      await DeleteMessageMutation.commit(this.environment, this.channel.id, chatv2MessageId)
    } catch (failure) {
      // It may be gone even so: the answer was lost, or somebody else has deleted it.
      const { messages } = await this.fetchMessages({ count: 1, direction: 'up', cursor: chatv2MessageId })
      if (messages.some((message) => message.chatv2MessageId === chatv2MessageId)) throw failure
    }
  }

  private deleteWithdrawn(id: string, chatv2MessageId: string) {
    if (!this.withdrawn.delete(id)) return
    this.deleteThere(chatv2MessageId).catch((error) =>
      logError('DeleteMessageMutation', 'deleteWithdrawn', 'ChatManager', error),
    )
  }

  private async fetchNewest(): Promise<LoadedWindow> {
    const { maxTimestamp } = this.options
    const cursor = maxTimestamp === undefined ? undefined : messageIdFromTime(maxTimestamp + 1)
    const { messages, hasMore } = await this.fetchMessages({ count: FIRST_PAGE, direction: 'up', cursor })
    return { messages, hasOlder: hasMore, hasNewer: false }
  }

  private async fetchAround(id: string, olderCount = PAGE): Promise<LoadedWindow> {
    const [older, newer] = await Promise.all([
      this.fetchMessages({ count: olderCount, direction: 'up', cursor: id }),
      this.fetchMessages({ count: PAGE, direction: 'down', cursor: id }),
    ])
    const messages = [...older.messages, ...newer.messages]
    return { messages, hasOlder: older.hasMore, hasNewer: newer.hasMore }
  }

  private async fetchMessages(request: PageRequest): Promise<MessagePage> {
    const page = await fetchMessagesFromChatv2(this.environment, this.channel, request)
    const messages = page.messages.filter((message) => this.isInTime(getMessageTime(message)))
    // Beyond the limit, there is nothing more for this chat.
    const isWhole = messages.length > 0 && messages.length === page.messages.length
    return { messages, hasMore: page.hasMore && isWhole }
  }

  private isInTime(ms: number) {
    const { minTimestamp = 0, maxTimestamp = Infinity } = this.options
    return ms >= minTimestamp && ms <= maxTimestamp
  }
}

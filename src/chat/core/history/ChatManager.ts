import { isEqual } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { MessageDeleter } from '../actions/MessageDeleter'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime, isMessageId, messageIdToTime } from '../message/messageId'
import { ReactionSender } from '../reactions/ReactionSender'
import { Outbox } from '../sending/Outbox'
import type { Direction } from '../store/LoadedMessages'
import { MessageStore } from '../store/MessageStore'
import { ChannelHistory, FIRST_PAGE, type HistoryLimits } from './ChannelHistory'
import type { Channel } from './fetchMessagesFromChatv2'
import { HistoryLoader } from './HistoryLoader'
import { SenderRoles } from './SenderRoles'

/** One conversation, open or closed: its messages, and what becomes of those that are sent or received. */
export class ChatManager {
  readonly store = new MessageStore()
  readonly outbox: Outbox
  readonly reactions: ReactionSender
  /** Called with each page that is loaded from the history. */
  onPage: ((messages: readonly ChatMessage[]) => void) | undefined
  private readonly history: ChannelHistory
  private readonly loader: HistoryLoader
  private readonly roles: SenderRoles
  private readonly deleter: MessageDeleter

  constructor(
    environment: Environment,
    private readonly channel: Channel,
    limits?: HistoryLimits,
  ) {
    this.reactions = new ReactionSender(environment, channel.id, this.store)
    this.history = new ChannelHistory(environment, channel, limits, (messages) => {
      // A message in the history has arrived, even if no answer or push has said so.
      for (const message of messages) this.outbox.markDelivered(message)
      this.roles.addKnown(messages)
      this.onPage?.(messages)
    })
    this.loader = new HistoryLoader(this.store, this.history)
    this.roles = new SenderRoles(this.store, this.history)
    this.deleter = new MessageDeleter(environment, channel.id, this.history)
    this.outbox = new Outbox(environment, channel.id, this.store, this.history, this.deleter)
  }

  /** For when the chat opens again. If its limits have changed, it forgets all messages except unsent ones. */
  limit(limits: HistoryLimits): void {
    if (isEqual(limits, this.history.limits)) return
    this.history.limits = limits
    this.store.keepNewest(0)
  }

  /**
   * Loads the newest messages, or those around a given one. Resolves to false if the person has gone elsewhere in the
   * meantime, and rejects when the messages can't be loaded.
   */
  async open(targetId?: string): Promise<boolean> {
    const hasLoaded = await this.loader.begin(this.canOpenAt(targetId) ? targetId : undefined)
    // Some messages may still be undelivered from last time.
    this.outbox.resendAll()
    return hasLoaded
  }

  /**
   * For when the chat opens again. Returns whether there are messages from last time. It keeps only as many as
   * `catchUp` reloads: older ones may have been edited or deleted since, and no push would say so.
   */
  reopen(): boolean {
    this.store.keepNewest(FIRST_PAGE)
    return this.store.get().messages.length > 0
  }

  /** Whether this could be the id of a message in this chat. */
  canOpenAt(targetId: string | undefined): targetId is string {
    return isMessageId(targetId) && this.history.isInTime(messageIdToTime(targetId))
  }

  /** Starts again with the newest messages. Settles like `open`. */
  jumpToPresent(): Promise<boolean> {
    return this.loader.begin()
  }

  /** The person wants to stay with the messages that are loaded, so a jump that is still loading is dropped. */
  cancelJump(): void {
    this.loader.cancelJump()
  }

  /** For when pushes may have been lost. Keeps trying until the gap is closed. */
  catchUp(): Promise<void> {
    this.outbox.resendAll()
    return this.loader.catchUp()
  }

  /** For when the person leaves the chat. Messages that are being sent still go out. */
  close(): void {
    this.loader.close()
  }

  /** Rejects when the page can't be loaded. Calls made while it is loading wait for the same page. */
  loadMore(direction: Direction): Promise<void> {
    return this.loader.loadMore(direction)
  }

  /**
   * For a message from the push gateway. Returns whether it is new and the person sees it, with nothing missing before
   * it.
   */
  receive(message: ChatMessage): boolean {
    const isNew = !this.store.has(message.id)
    this.outbox.markDelivered(message)
    if (isNew && !this.history.isInTime(getMessageTime(message))) return false
    // A message that has just arrived shows without a warning until moderation says otherwise.
    this.store.change({ add: { ...message, moderationStatus: 'allow' } })
    if (this.channel.club) this.roles.lookUpSender(message)
    return isNew && this.store.isUpToDate() && !this.store.isReadingOlder
  }

  /** Deletes a message for everybody, even if it is still on its way. Rejects if the server keeps it. */
  async delete(message: ChatMessage): Promise<void> {
    this.outbox.forget(message.id)
    await this.deleter.delete(message)
    this.store.changeNow({ remove: message.id })
  }

  /** Whether the person would lose something they have written if this were dropped. */
  get hasUnsent(): boolean {
    return this.store.get().unsent.length > 0
  }
}

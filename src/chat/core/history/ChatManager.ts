import { isEqual } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { DeleteMessageMutation } from '../actions/DeleteMessageMutation'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime, isMessageId, messageIdFromTime, messageIdToTime } from '../message/messageId'
import { ReactionSender } from '../reactions/ReactionSender'
import { type Delivery, Outbox } from '../sending/Outbox'
import { isUploading } from '../sending/uploadOnce'
import { type WithdrawnMessage, WithdrawnMessageStore } from '../sending/WithdrawnMessageStore'
import type { Direction } from '../store/LoadedMessages'
import { MessageStore } from '../store/MessageStore'
import { ChannelHistory, FIRST_PAGE, type HistoryLimits } from './ChannelHistory'
import type { Channel } from './fetchMessagesFromChatv2'
import { HistoryLoader } from './HistoryLoader'
import { SenderRoles } from './SenderRoles'

/** One open conversation: its messages, and what becomes of those that are sent or received. */
export class ChatManager {
  readonly store = new MessageStore()
  readonly reactions: ReactionSender
  /** Called with each page that is loaded from the history. */
  onPage: ((messages: readonly ChatMessage[]) => void) | undefined
  private readonly history: ChannelHistory
  private readonly loader: HistoryLoader
  private readonly roles: SenderRoles
  private readonly outbox: Outbox

  constructor(
    private readonly environment: Environment,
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
    this.outbox = new Outbox(environment, channel.id, this.store, (id) => this.deleteFromServer(id))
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

  /** The shortest time between two messages, in slow mode. */
  set pauseMs(pauseMs: number) {
    this.outbox.pauseMs = pauseMs
  }

  /** The message shows in the list at once. Resolves to whether it has arrived. */
  send(message: ChatMessage, delivery: Delivery): Promise<boolean> {
    return this.outbox.send(message, delivery)
  }

  /**
   * Whether the server has a message of earlier, for which there was no response. Without a network, it may have arrived
   * long after it was written. Rejects if that can't be loaded.
   */
  async hasArrived({ id, sender, sentAt }: WithdrawnMessage): Promise<boolean> {
    const parts = await Promise.all([
      this.history.fetchAround(messageIdFromTime(sentAt)),
      this.history.fetchNewest(),
    ])
    const isSame = (message: ChatMessage) => message.id === id && message.sender.id === sender.id
    return parts.some(({ messages }) => messages.some(isSame))
  }

  /** For a message that could not be delivered. */
  resend(id: string): Promise<void> {
    return this.outbox.resend(id)
  }

  /**
   * Deletes a message for everybody. One that has not arrived yet is deleted from the server as soon as it turns up
   * there. Rejects if the server keeps the message.
   */
  async delete({ id, chatv2MessageId, sender, sentAt }: ChatMessage): Promise<void> {
    if (chatv2MessageId) await this.deleteFromServer(chatv2MessageId)
    else {
      const message = { id, sender: { id: sender.id }, sentAt }
      WithdrawnMessageStore.set(id, { channelId: this.channel.id, message })
      void this.withdraw(message)
    }
    this.store.changeNow({ remove: id })
  }

  /**
   * For a message that was deleted before there was an answer. Others may have received it: then the history that this
   * loads contains it, and the outbox deletes it.
   */
  async withdraw(message: WithdrawnMessage): Promise<void> {
    this.outbox.withdraw(message)
    const answer = await this.hasArrived(message).catch(getFailureKind)
    // It is refused if the person is no longer in this conversation. What is on its way may still arrive, even if the
    // phone closes the app before that.
    const isSettled = answer === 'refused' || (answer === false && !isUploading(message.id))
    if (isSettled) WithdrawnMessageStore.remove(message.id)
    if (answer !== 'outOfReach') return
    await nextNetworkRecovery()
    await this.withdraw(message)
  }

  /** Whether the person would lose something they have written if this were dropped. */
  get hasUnsent(): boolean {
    return this.store.get().unsent.length > 0
  }

  private async deleteFromServer(chatv2MessageId: string): Promise<void> {
    try {
      await DeleteMessageMutation.commit(this.environment, this.channel.id, chatv2MessageId)
    } catch (failure) {
      // It may be gone all the same: the answer got lost, or somebody else has deleted it. Some backends return the
      // message at the cursor with the older ones, others with the newer, so this asks for both.
      const { messages } = await this.history.fetchAround(chatv2MessageId, 1)
      if (messages.some((message) => message.chatv2MessageId === chatv2MessageId)) throw failure
    }
  }
}

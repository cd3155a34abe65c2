import { isEqual } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { DeleteMessageMutation } from '../actions/DeleteMessageMutation'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime, isMessageId, messageIdToTime } from '../message/messageId'
import { ReactionSender } from '../reactions/ReactionSender'
import { type Delivery, Outbox } from '../sending/Outbox'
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
  /** Hears of each page that the history gives. */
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
      // What the history shows has arrived, even if nobody has said so.
      for (const message of messages) this.outbox.hear(message)
      this.roles.note(messages)
      this.onPage?.(messages)
    })
    this.loader = new HistoryLoader(this.store, this.history)
    this.roles = new SenderRoles(this.store, this.history)
    this.outbox = new Outbox(environment, channel.id, this.store, (id) => this.deleteThere(id))
  }

  /** For when it opens again. If other messages belong to it now, it forgets those that it has, but for unsent ones. */
  limit(limits: HistoryLimits): void {
    if (isEqual(limits, this.history.limits)) return
    this.history.limits = limits
    this.store.keepNewest(0)
  }

  /**
   * Begins with the newest messages, or with those around one. Resolves with whether they are there: the person may have gone
   * elsewhere since. Rejects when they can't be loaded.
   */
  async open(targetId?: string): Promise<boolean> {
    const isThere = await this.loader.begin(this.canOpenAt(targetId) ? targetId : undefined)
    // The last time, it may have been closed before the network was back.
    this.outbox.sendAllAgain()
    return isThere
  }

  /**
   * For when it opens again. Says whether there are messages from the last time. It keeps only as many as `catchUp` asks for
   * anew: older ones may have been changed or deleted meanwhile, and nobody would hear of that.
   */
  reopen(): boolean {
    this.store.keepNewest(FIRST_PAGE)
    return this.store.get().messages.length > 0
  }

  /** Whether this can be a message of this chat. */
  canOpenAt(targetId: string | undefined): targetId is string {
    return isMessageId(targetId) && this.history.isInTime(messageIdToTime(targetId))
  }

  /** Begins anew with the newest messages, like `open`. */
  jumpToPresent(): Promise<boolean> {
    return this.loader.begin()
  }

  /** The person wants to be among the messages that are there, and not at another one that may be on its way. */
  stay(): void {
    this.loader.stay()
  }

  /** For after a time in which pushes may have been lost. It goes on until what came then is there. */
  catchUp(): Promise<void> {
    this.outbox.sendAllAgain()
    return this.loader.catchUp()
  }

  /** Nobody looks at the messages any more. Those that are on their way are sent all the same. */
  close(): void {
    this.loader.close()
  }

  /** Rejects when the page can't be loaded. While it is on its way, nobody asks for another one. */
  loadMore(direction: Direction): Promise<void> {
    return this.loader.loadMore(direction)
  }

  /** From the push gateway. Says whether it is a new message that shows now, with all before it. */
  receive(message: ChatMessage): boolean {
    const isNew = !this.store.knows(message.id)
    this.outbox.hear(message)
    if (isNew && !this.history.isInTime(getMessageTime(message))) return false
    // Until moderation has said something else, nobody is warned of a message that has just come.
    this.store.change({ add: { ...message, moderationStatus: 'allow' } })
    if (this.channel.club) this.roles.learnOf(message)
    return isNew && this.store.isUpToDate()
  }

  /** The message stands in the list at once. Resolves with whether it has arrived. */
  send(message: ChatMessage, delivery: Delivery): Promise<boolean> {
    return this.outbox.send(message, delivery)
  }

  /** For a message that could not be delivered. */
  sendAgain(id: string): Promise<void> {
    return this.outbox.sendAgain(id)
  }

  /** For everybody. A message that has not arrived yet is deleted there as soon as it turns up. Rejects if it is kept. */
  async delete({ id, chatv2MessageId }: ChatMessage): Promise<void> {
    if (chatv2MessageId) await this.deleteThere(chatv2MessageId)
    else this.outbox.withdraw(id)
    this.store.changeNow({ remove: id })
  }

  /** Whether somebody would lose what they have written if this were forgotten. */
  get hasUnsent(): boolean {
    return this.store.get().unsent.length > 0
  }

  private async deleteThere(chatv2MessageId: string): Promise<void> {
    try {
      await DeleteMessageMutation.commit(this.environment, this.channel.id, chatv2MessageId)
    } catch (failure) {
      // It may be gone even so: the answer was lost, or somebody else has deleted it. Some backends have a message with the
      // older ones, others with the newer.
      const { messages } = await this.history.fetchAround(chatv2MessageId, 1)
      if (messages.some((message) => message.chatv2MessageId === chatv2MessageId)) throw failure
    }
  }
}

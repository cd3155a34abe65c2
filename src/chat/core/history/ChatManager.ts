import { isEqual, throttle } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { askTwice } from '@/core/graphql/askTwice'
import { nextNetworkReturn } from '@/core/http/networkReturns'
import { logError } from '@/core/reporting/logError'
import { DeleteMessageMutation } from '../actions/DeleteMessageMutation'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime, isMessageId, messageIdToTime } from '../message/messageId'
import { ReactionSender } from '../reactions/ReactionSender'
import { type Delivery, Outbox } from '../sending/Outbox'
import {
  addPage,
  type Direction,
  divide,
  type LoadedMessages,
  type LoadedWindow,
  type MessagePage,
  startWith,
} from '../store/LoadedMessages'
import { MessageStore } from '../store/MessageStore'
import { ChannelHistory, FIRST_PAGE, type HistoryLimits, PAGE } from './ChannelHistory'
import type { Channel } from './fetchMessagesFromChatv2'

/** However many people begin to write at once, the history is asked no more often for their roles. */
const ROLES_INTERVAL_MS = 500
/** More don't come in that time. Whoever is not among them is looked for again when they write next. */
const ROLES_COUNT = 10

const getServerIds = ({ messages }: LoadedMessages): string[] =>
  messages.flatMap(({ chatv2MessageId }) => chatv2MessageId ?? [])

/** One open conversation: which part of it is loaded, and what becomes of a message that is sent or received. */
export class ChatManager {
  readonly store = new MessageStore()
  readonly reactions: ReactionSender
  /** Hears of each page that the history gives. */
  onPage: ((messages: readonly ChatMessage[]) => void) | undefined
  private readonly history: ChannelHistory
  private readonly outbox: Outbox
  /** Whose roles in the club the history has shown with a message. */
  private readonly knownSenderIds = new Set<string>()
  /** Counts the beginnings. A page from before the last one is not wanted any more. */
  private beginnings = 0
  /** Settles with the last beginning. */
  private begun: Promise<unknown> = Promise.resolve()
  private catchUps = 0
  /**
   * The last message before pushes were lost, until the app has caught up: what comes meanwhile may follow a gap. Whether it
   * was the newest one says if the person was at the end.
   */
  private lastSafe: { readonly id: string; readonly isNewest: boolean } | undefined
  /** The next ones at either end, while they are on their way. */
  private pages: { [direction in Direction]?: Promise<void> } = {}

  constructor(
    private readonly environment: Environment,
    private readonly channel: Channel,
    limits?: HistoryLimits,
  ) {
    this.reactions = new ReactionSender(environment, channel.id, this.store)
    this.history = new ChannelHistory(environment, channel, limits, (messages) => {
      // What the history shows has arrived, even if nobody has said so.
      for (const message of messages) {
        this.outbox.hear(message)
        this.knownSenderIds.add(message.sender.id)
      }
      this.onPage?.(messages)
    })
    this.outbox = new Outbox(environment, channel.id, this.store, (id) => this.deleteThere(id))
  }

  /** For when it opens again. If other messages belong to it now, it forgets those that it has, but for unsent ones. */
  limit(limits: HistoryLimits): void {
    if (isEqual(limits, this.history.limits)) return
    this.history.limits = limits
    this.store.keepNewest(0)
    this.lastSafe = undefined
  }

  /** Begins with the newest messages, or with those around one. Rejects when they can't be loaded. */
  async open(targetId?: string): Promise<void> {
    if (this.canOpenAt(targetId)) await this.begin(() => this.history.fetchAround(targetId))
    else await this.jumpToPresent()
    // The last time, it may have been closed before the network was back.
    this.outbox.sendAllAgain()
  }

  /**
   * For when it opens again. Says whether there are messages from the last time. To catch up with them takes in as many anew:
   * what has become of older ones, nobody would hear.
   */
  reopen(): boolean {
    this.store.keepNewest(this.store.isLoaded ? FIRST_PAGE : 0)
    return this.store.get().messages.length > 0
  }

  /** Whether this can be a message of this chat. */
  canOpenAt(targetId: string | undefined): targetId is string {
    return isMessageId(targetId) && this.history.isInTime(messageIdToTime(targetId))
  }

  /** Begins anew with the newest messages. */
  jumpToPresent(): Promise<void> {
    return this.begin(() => this.history.fetchNewest())
  }

  /**
   * For after a time in which pushes may have been lost. It goes on until what came then is there. Resolves with whether
   * the newest messages show now.
   */
  async catchUp(): Promise<boolean> {
    this.outbox.sendAllAgain()
    const attempt = ++this.catchUps
    while (attempt === this.catchUps) {
      // It may have been asked for too early.
      await this.begun
      try {
        await askTwice(() => this.loadMissed(attempt))
        // Another beginning may have overtaken it, and then failed.
        if (!this.lastSafe) return attempt === this.catchUps && this.isWhole
      } catch {
        await nextNetworkReturn()
      }
    }
    return false
  }

  /** Whether the newest messages are there, without a gap before them. */
  get isWhole(): boolean {
    return this.store.isLoaded && !this.lastSafe && !this.store.get().hasNewer
  }

  /** Nobody looks at the messages any more. Those that are on their way are sent all the same. */
  close(): void {
    this.catchUps++
    this.beginnings++
    this.noteGap()
  }

  /** Rejects when the page can't be loaded. While it is on its way, nobody asks for another one. */
  loadMore(direction: Direction): Promise<void> {
    const { pages } = this
    pages[direction] ??= this.loadPage(direction).finally(() => {
      pages[direction] = undefined
    })
    return pages[direction]
  }

  /** From the push gateway. Says whether it is a new message that shows now, with all before it. */
  receive(message: ChatMessage): boolean {
    const isNew = !this.store.knows(message.id)
    this.outbox.hear(message)
    if (isNew && !this.history.isInTime(getMessageTime(message))) return false
    // Until moderation has said something else, nobody is warned of a message that has just come.
    this.store.change({ add: { ...message, moderationStatus: 'allow' } })
    if (this.channel.club && !this.knownSenderIds.has(message.sender.id)) this.learnRoles()
    return isNew && this.isWhole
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

  /** Only the history says which roles somebody has in the club. With their next messages they are known. */
  private readonly learnRoles = throttle(
    async () => {
      try {
        const { messages } = await this.history.fetchPage({ count: ROLES_COUNT, direction: 'up' })
        for (const { id, sender } of messages.filter(({ sender }) => sender.clubRoles?.length)) {
          const change = (message: ChatMessage) =>
            message.sender.clubRoles?.length ? message : { ...message, sender }
          this.store.change({ id, change })
        }
      } catch (error) {
        logError('learnRoles', 'receive', 'ChatManager', error)
      }
    },
    ROLES_INTERVAL_MS,
    { edges: ['trailing'] },
  )

  /** What comes from now on may follow others that nobody has heard of. */
  private noteGap() {
    const loaded = this.store.get()
    const id = getServerIds(loaded).at(-1)
    if (id) this.lastSafe ??= { id, isNewest: !loaded.hasNewer }
  }

  private createCheck(): () => boolean {
    const { beginnings } = this
    return () => beginnings === this.beginnings
  }

  private begin(ask: () => Promise<LoadedWindow>): Promise<void> {
    this.beginnings++
    this.pages = {}
    const isWanted = this.createCheck()
    const loading = this.store.load(async () => [await ask()], startWith, isWanted)
    this.begun = loading.then(
      () => {
        if (isWanted()) this.lastSafe = undefined
      },
      () => {},
    )
    return loading
  }

  private async loadPage(direction: Direction): Promise<void> {
    // A full list loses messages at the other end, from which that page would go on.
    await this.pages[direction === 'up' ? 'down' : 'up']?.catch(() => {})
    const findEnd = (loaded = this.store.get()) => getServerIds(loaded).at(direction === 'up' ? 0 : -1)
    const isWanted = this.createCheck()
    let end: string | undefined
    const fetchNext = async (isRetry = false): Promise<MessagePage[]> => {
      end = findEnd()
      const page = await this.history.fetchPage({ count: PAGE, direction, cursor: end })
      if (end === findEnd() || !isWanted()) return divide(page, direction)
      // A full list loses its first message with each new one. Then whoever wants this page asks again after a rest.
      if (isRetry) throw new Error('The list does not keep still')
      // After a catch-up, the list may end elsewhere: the page would leave a hole, or take away what is newer.
      return fetchNext(true)
    }
    const put = (loaded: LoadedMessages, part: MessagePage) => {
      // There may have been a catch-up since the part before.
      if (end !== findEnd(loaded)) throw new Error('The list does not keep still')
      const longer = addPage(loaded, part, direction)
      end = findEnd(longer)
      return longer
    }
    await this.store.load(fetchNext, put, isWanted)
  }

  private async loadMissed(attempt: number): Promise<void> {
    this.noteGap()
    const { lastSafe } = this
    if (!lastSafe) return this.jumpToPresent()
    const isSame = this.createCheck()
    const isWanted = () => isSame() && attempt === this.catchUps
    await this.store.load(
      async () => [await this.history.fetchAround(lastSafe.id, FIRST_PAGE)],
      this.store.catchUp,
      isWanted,
    )
    if (!isWanted()) return
    // More has come than one page. Whoever was at the end goes on from the new one.
    const isLeftBehind = lastSafe.isNewest && !this.store.isReadingOlder && this.store.get().hasNewer
    if (isLeftBehind) return this.jumpToPresent()
    this.lastSafe = undefined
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

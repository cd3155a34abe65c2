import type { Environment } from 'relay-runtime'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime, messageIdFromTime } from '../message/messageId'
import type { LoadedWindow, MessagePage } from '../store/LoadedMessages'
import { type Channel, fetchMessagesFromChatv2, type PageRequest } from './fetchMessagesFromChatv2'

/** How many of the newest messages a conversation opens with. */
export const FIRST_PAGE = 99
/** How many messages a page has while somebody scrolls, and each half around a message. */
export const PAGE = 50

export interface HistoryLimits {
  /** In milliseconds since 1970. Messages outside these limits are not part of this chat. */
  minTimestamp?: number
  maxTimestamp?: number
}

/** Fetches the messages of one chat, and rejects when they can't be loaded. */
export class ChannelHistory {
  constructor(
    private readonly environment: Environment,
    private readonly channel: Channel,
    public limits: HistoryLimits = {},
    private readonly onPage: (messages: readonly ChatMessage[]) => void,
  ) {}

  isInTime(ms: number): boolean {
    const { minTimestamp = 0, maxTimestamp = Infinity } = this.limits
    return ms >= minTimestamp && ms <= maxTimestamp
  }

  async fetchNewest(): Promise<LoadedWindow> {
    const { maxTimestamp } = this.limits
    const cursor = maxTimestamp === undefined ? undefined : messageIdFromTime(maxTimestamp + 1)
    const { messages, hasMore } = await this.fetchPage({ count: FIRST_PAGE, direction: 'up', cursor })
    return { messages, hasOlder: hasMore, hasNewer: false }
  }

  async fetchAround(id: string, olderCount = PAGE): Promise<LoadedWindow> {
    const [older, newer] = await Promise.all([
      this.fetchPage({ count: olderCount, direction: 'up', cursor: id }),
      this.fetchPage({ count: PAGE, direction: 'down', cursor: id }),
    ])
    const messages = [...older.messages, ...newer.messages]
    return { messages, hasOlder: older.hasMore, hasNewer: newer.hasMore }
  }

  async fetchPage(request: PageRequest): Promise<MessagePage> {
    const page = await fetchMessagesFromChatv2(this.environment, this.channel, request)
    const messages = page.messages.filter((message) => this.isInTime(getMessageTime(message)))
    this.onPage(messages)
    // A page that reaches beyond the limits is the last one for this chat.
    const isWhole = messages.length > 0 && messages.length === page.messages.length
    return { messages, hasMore: page.hasMore && isWhole }
  }
}

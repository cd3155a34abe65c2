import { delay } from '@/core/time/timeout'
import type { ChatMessage } from '../message/ChatMessage'
import { compareMessageIds } from '../message/messageId'
import {
  applyChanges,
  closeGap,
  findEnd,
  keepNewest,
  type LoadedMessages,
  type LoadedWindow,
  MESSAGES_AT_ONCE,
  type MessageChange,
  NO_MESSAGES,
  withGap,
} from './LoadedMessages'

/** How long changes are collected, so that a burst is drawn at once. */
const BATCH_MS = 100
/** The pause before the next batch when there is more than a phone can draw at once. */
const FRAME_MS = 16

const findNewestId = (loaded: LoadedMessages): string => findEnd(loaded, 'down') ?? ''

/** The messages of one conversation. All changes to them go through here. */
export class MessageStore {
  private isAboveEnd = false
  /** The newest message when the person left the end of the list. */
  private lastSeenId = ''
  /** The newest message when the end of the conversation was loaded. Anything after it has arrived since. */
  private lastOldId = ''
  private loaded = NO_MESSAGES
  private waiting: MessageChange[] = []
  private timer: ReturnType<typeof setTimeout> | undefined
  /** The ids of deleted messages, since a deletion may be reported before the message itself. */
  private readonly removed = new Set<string>()
  /** For each page that is loading, what has changed since it was requested. */
  private readonly changesSinceRequest = new Set<MessageChange[]>()
  private readonly listeners = new Set<() => void>()

  /** The same object until something changes. */
  readonly get = (): LoadedMessages => this.loaded

  /** Whether the person is reading further up. Then, changes at the end of the list don't move what they see. */
  get isReadingOlder(): boolean {
    return this.isAboveEnd
  }

  set isReadingOlder(isAboveEnd) {
    if (isAboveEnd === this.isAboveEnd) return
    // What waits for the next batch arrived while the person was further up, so they see it only now.
    if (!isAboveEnd) this.flush()
    this.isAboveEnd = isAboveEnd
    this.lastSeenId = findNewestId(this.loaded)
    this.notify()
  }

  /** Whether messages are loaded, without a gap. */
  readonly isWhole = (): boolean => this.loaded.gapAfter === undefined

  /** Whether the newest messages are loaded, with nothing missing before them. */
  readonly isUpToDate = (): boolean => !this.loaded.hasNewer && this.isWhole()

  /** Whether there are newer messages that the person has not scrolled to yet. */
  readonly hasUnseen = (): boolean =>
    this.loaded.hasNewer ||
    (this.isAboveEnd && compareMessageIds(findNewestId(this.loaded), this.lastSeenId) > 0)

  /** The server id of the newest message if it has arrived below those that the person is reading. */
  readonly findNews = (): string | undefined =>
    this.isUpToDate() && this.hasUnseen() ? findNewestId(this.loaded) : undefined

  /** Whether the person has seen all messages up to the newest. */
  readonly isSeen = (): boolean => this.isWhole() && !this.hasUnseen()

  /** Whether the message was there when the end of the conversation was loaded. */
  readonly isOld = ({ chatv2MessageId }: ChatMessage): boolean =>
    chatv2MessageId !== undefined && compareMessageIds(chatv2MessageId, this.lastOldId) <= 0

  /** Forgets older messages, or all of them if the newest are not loaded. */
  keepNewest(count: number): void {
    this.flush()
    const loaded = keepNewest(this.loaded, count)
    this.lastOldId = findNewestId(loaded)
    this.set(loaded)
  }

  /** Pushes were lost, so others may be missing after the last message. */
  markGap(): void {
    this.set(withGap(this.loaded))
  }

  /** Whether a message is known, by the id from its sender's device. One that waits for the next batch counts, too. */
  has(id: string): boolean {
    const { messages, unsent } = this.loaded
    const isKnown = [...messages, ...unsent].some((message) => message.id === id)
    return isKnown || this.waiting.some((change) => 'add' in change && change.add.id === id)
  }

  /** By either id. */
  find(wanted: string): ChatMessage | undefined {
    const { messages, unsent } = this.loaded
    return [...messages, ...unsent].find(
      ({ id, chatv2MessageId }) => id === wanted || chatv2MessageId === wanted,
    )
  }

  /** Whether it was deleted, by the person or by others. */
  isRemoved({ id, chatv2MessageId = '' }: ChatMessage): boolean {
    return this.removed.has(id) || this.removed.has(chatv2MessageId)
  }

  readonly subscribe = (onChange: () => void): (() => void) => {
    this.listeners.add(onChange)
    return () => void this.listeners.delete(onChange)
  }

  /** For what others do, which shows a moment later. */
  change(change: MessageChange): void {
    if ('remove' in change) this.removed.add(change.remove)
    for (const heard of this.changesSinceRequest) heard.push(change)
    this.waiting.push(change)
    this.timer ??= setTimeout(this.applyBatch, BATCH_MS)
  }

  /** For what the person does, which shows at once. */
  changeNow(change: MessageChange): void {
    this.change(change)
    this.flush()
  }

  /** Applies the changes that are waiting. */
  flush(): void {
    clearTimeout(this.timer)
    this.timer = undefined
    if (this.waiting.length) this.set(this.apply(this.loaded, this.waiting.splice(0)))
  }

  /**
   * Loads messages and puts them into the list, one part per frame. They may be older than changes that were reported
   * in the meantime, so those are applied again. Stops as soon as `isWanted` returns false, and resolves to whether all
   * parts were added.
   */
  async load<Part extends { readonly messages: readonly ChatMessage[] }>(
    ask: () => Promise<readonly Part[]>,
    put: (loaded: LoadedMessages, part: Part) => LoadedMessages,
    isWanted: () => boolean,
  ): Promise<boolean> {
    const heard: MessageChange[] = []
    this.changesSinceRequest.add(heard)
    try {
      for (const [index, part] of (await ask()).entries()) {
        if (index) await delay(FRAME_MS)
        this.flush()
        if (!isWanted()) return false
        const messages = part.messages.filter((message) => !this.isRemoved(message))
        const wasAtEnd = this.loaded.gapAfter !== '' && !this.loaded.hasNewer
        const loaded = this.apply(put(this.loaded, { ...part, messages }), heard)
        if (!wasAtEnd) this.lastOldId = findNewestId(loaded)
        this.set(loaded)
      }
      return true
    } finally {
      this.changesSinceRequest.delete(heard)
    }
  }

  /** To be passed to `load` after a time without pushes. */
  readonly closeGap = (loaded: LoadedMessages, part: LoadedWindow): LoadedMessages =>
    closeGap(loaded, part, this.isReadingOlder)

  private apply(loaded: LoadedMessages, changes: readonly MessageChange[]) {
    const known = changes.map((change) =>
      'add' in change && this.isRemoved(change.add) ? { remove: change.add.id } : change,
    )
    return applyChanges(loaded, known, this.isReadingOlder)
  }

  private readonly applyBatch = () => {
    this.timer = undefined
    // A crowd can write faster than small batches are drawn, so these grow with what is waiting.
    const changes = this.waiting.splice(0, Math.max(MESSAGES_AT_ONCE, this.waiting.length / 5))
    if (this.waiting.length) this.timer = setTimeout(this.applyBatch, FRAME_MS)
    this.set(this.apply(this.loaded, changes))
  }

  private set(loaded: LoadedMessages) {
    if (loaded === this.loaded) return
    this.loaded = loaded
    this.notify()
  }

  private notify() {
    for (const listener of this.listeners) listener()
  }
}

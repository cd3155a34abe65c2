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

/** How long changes wait for each other, so that a burst is drawn at once. */
const BATCH_MS = 100
/** When there are more than a phone draws at once, the rest has its turn after this time. */
const FRAME_MS = 16

const findNewestId = (loaded: LoadedMessages): string => findEnd(loaded, 'down') ?? ''

/** The messages of one open conversation. Everything that changes them passes here. */
export class MessageStore {
  private isAboveEnd = false
  /** The newest message when the person left the end of the list. */
  private lastSeenId = ''
  /** The newest message when the end of the conversation was loaded. Those behind it have come since. */
  private lastOldId = ''
  private loaded = NO_MESSAGES
  private waiting: MessageChange[] = []
  private timer: ReturnType<typeof setTimeout> | undefined
  /** A removal can be heard of before its message. */
  private readonly removed = new Set<string>()
  /** For each page that is on its way, what has changed since it was asked for. */
  private readonly heardMeanwhile = new Set<MessageChange[]>()
  private readonly listeners = new Set<() => void>()

  /** The same object until something changes. */
  readonly get = (): LoadedMessages => this.loaded

  /** Whether the person reads further up. Then the end of the list moves nothing of what they see. */
  get isReadingOlder(): boolean {
    return this.isAboveEnd
  }

  set isReadingOlder(isAboveEnd) {
    if (isAboveEnd === this.isAboveEnd) return
    this.isAboveEnd = isAboveEnd
    this.lastSeenId = findNewestId(this.loaded)
    this.tell()
  }

  /** Whether the newest messages are there, with all before them. */
  readonly isUpToDate = (): boolean => !this.loaded.hasNewer && this.loaded.gapAfter === undefined

  /** Whether there are newer messages than the person has come by. */
  readonly hasUnseen = (): boolean =>
    this.loaded.hasNewer ||
    (this.isAboveEnd && compareMessageIds(findNewestId(this.loaded), this.lastSeenId) > 0)

  /** Whether the message was there when the end of the conversation was loaded. */
  readonly isOld = ({ chatv2MessageId }: ChatMessage): boolean =>
    chatv2MessageId !== undefined && compareMessageIds(chatv2MessageId, this.lastOldId) <= 0

  /** Forgets older ones, and all if the newest are not there. */
  keepNewest(count: number): void {
    this.flush()
    const loaded = keepNewest(this.loaded, count)
    this.lastOldId = findNewestId(loaded)
    this.set(loaded)
  }

  /** Pushes were lost: others may be missing behind the last message. */
  noteGap(): void {
    this.set(withGap(this.loaded))
  }

  /** By the id that its sender's device has made. A message that waits for the next batch counts, too. */
  knows(id: string): boolean {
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

  /** For what others do. It shows within a moment. */
  change(change: MessageChange): void {
    if ('remove' in change) this.removed.add(change.remove)
    for (const heard of this.heardMeanwhile) heard.push(change)
    this.waiting.push(change)
    this.timer ??= setTimeout(this.applyBatch, BATCH_MS)
  }

  /** For what the person does, which shows at once. */
  changeNow(change: MessageChange): void {
    this.change(change)
    this.flush()
  }

  /** Applies what waits. */
  flush(): void {
    clearTimeout(this.timer)
    this.timer = undefined
    if (this.waiting.length) this.set(this.apply(this.loaded, this.waiting.splice(0)))
  }

  /**
   * Asks for messages and puts them into the list, each part in a frame of its own. They may be from before what was heard
   * meanwhile, so that is applied once more. Stops as soon as `isWanted` is false, and resolves with whether all are there.
   */
  async load<Part extends { readonly messages: readonly ChatMessage[] }>(
    ask: () => Promise<readonly Part[]>,
    put: (loaded: LoadedMessages, part: Part) => LoadedMessages,
    isWanted: () => boolean,
  ): Promise<boolean> {
    const heard: MessageChange[] = []
    this.heardMeanwhile.add(heard)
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
      this.heardMeanwhile.delete(heard)
    }
  }

  /** For `load`, after a time without pushes. */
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
    const changes = this.waiting.splice(0, MESSAGES_AT_ONCE)
    if (this.waiting.length) this.timer = setTimeout(this.applyBatch, FRAME_MS)
    this.set(this.apply(this.loaded, changes))
  }

  private set(loaded: LoadedMessages) {
    if (loaded === this.loaded) return
    this.loaded = loaded
    this.tell()
  }

  private tell() {
    for (const listener of this.listeners) listener()
  }
}

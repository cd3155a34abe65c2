import { retryOnce } from '@/core/graphql/retryOnce'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import {
  addPage,
  type Direction,
  divide,
  findEnd,
  type LoadedMessages,
  type LoadedWindow,
  type MessagePage,
  startWith,
  withGap,
} from '../store/LoadedMessages'
import type { MessageStore } from '../store/MessageStore'
import { type ChannelHistory, FIRST_PAGE, PAGE } from './ChannelHistory'

/**
 * Loads part of a conversation into the store: first the newest messages, or those around a given one, then further
 * pages at either end. Pushes keep that part up to date. When some are lost, it has a gap until `catchUp` closes it.
 */
export class HistoryLoader {
  /** When this changes, a `begin` that is still loading is dropped. */
  private beginnings = 0
  /** When this changes, a `catchUp` that is still running gives up. */
  private catchUps = 0
  /** Resolves when the last `begin` has loaded or failed. */
  private beginSettled: Promise<unknown> = Promise.resolve()
  /**
   * The pages that are loading, one at either end. When another part of the conversation replaces this one, it gets a
   * new object, and pages in the old one are dropped.
   */
  private pages: { [direction in Direction]?: Promise<void> } = {}

  constructor(
    private readonly store: MessageStore,
    private readonly history: ChannelHistory,
  ) {}

  /**
   * Starts again with the newest messages, or with those around a given one. Resolves to false if the person has gone
   * elsewhere in the meantime, and rejects when the messages can't be loaded.
   */
  begin(targetId?: string): Promise<boolean> {
    const beginning = ++this.beginnings
    const { catchUps } = this
    const ask = () => (targetId ? this.history.fetchAround(targetId) : this.history.fetchNewest())
    const put = (loaded: LoadedMessages, part: LoadedWindow) => {
      this.pages = {}
      const fresh = startWith(loaded, part)
      // Pushes may have been lost since this part was requested.
      return catchUps === this.catchUps ? fresh : withGap(fresh)
    }
    const loading = this.store.load(
      async () => [await ask()],
      put,
      () => beginning === this.beginnings,
    )
    this.beginSettled = loading.catch(() => {})
    return loading
  }

  /** Keeps the part that is loaded, and drops another one that may be loading. */
  cancelJump(): void {
    this.beginnings++
  }

  /** Adds the next page. Rejects when it can't be loaded. Calls made while it is loading wait for the same page. */
  loadMore(direction: Direction): Promise<void> {
    const { pages } = this
    pages[direction] ??= this.loadPage(direction).finally(() => {
      pages[direction] = undefined
    })
    return pages[direction]
  }

  /** For when pushes may have been lost. Keeps trying until the gap is closed. */
  async catchUp(): Promise<void> {
    this.store.markGap()
    const attempt = ++this.catchUps
    const isLast = () => attempt === this.catchUps
    const isNeeded = async () => {
      // A `begin` in the meantime has closed the gap, unless it failed.
      await this.beginSettled
      return isLast() && !this.store.isWhole()
    }
    while (await isNeeded()) {
      try {
        await retryOnce(() => this.closeGap(isLast))
      } catch {
        await nextNetworkRecovery()
      }
    }
  }

  /** Drops what is still loading. Pushes are lost from here on, so there is a gap. */
  close(): void {
    this.beginnings++
    this.catchUps++
    this.pages = {}
    this.store.markGap()
  }

  private async loadPage(direction: Direction): Promise<void> {
    const { pages } = this
    const isWanted = () => pages === this.pages
    // In a full list, a page at one end pushes out messages at the other, where that end's next page would join on. So
    // the two ends take turns.
    await pages[direction === 'up' ? 'down' : 'up']?.catch(() => {})
    for (let tries = 0; tries < 2 && isWanted(); tries++) {
      let end = findEnd(this.store.get(), direction)
      const ask = async () =>
        divide(await this.history.fetchPage({ count: PAGE, direction, cursor: end }), direction)
      const put = (loaded: LoadedMessages, part: MessagePage) => {
        const longer = addPage(loaded, part, direction)
        end = findEnd(longer, direction)
        return longer
      }
      // By then, a catch-up or a full list may have moved the end, and the page would leave a hole.
      const fits = () => end === findEnd(this.store.get(), direction)
      if (await this.store.load(ask, put, () => isWanted() && fits())) return
    }
    if (isWanted()) throw new Error('The end of the list keeps moving')
  }

  /** Loads the newest messages for somebody at the end, or those around the gap for somebody reading further up. */
  private async closeGap(isLast: () => boolean): Promise<void> {
    const { gapAfter } = this.store.get()
    const isAtEnd = () => !gapAfter || !(this.store.get().hasNewer || this.store.isReadingOlder)
    const wasAtEnd = isAtEnd()
    const ask = () =>
      gapAfter && !wasAtEnd ? this.history.fetchAround(gapAfter, FIRST_PAGE) : this.history.fetchNewest()
    // While this loads, a `begin` may close the gap, and scrolling on to newer messages may move it. And if the person
    // scrolls up, the newest messages say nothing about those that they are reading.
    const isOpen = () => this.store.get().gapAfter === gapAfter && (isAtEnd() || !wasAtEnd)
    await this.store.load(
      async () => [await ask()],
      this.store.closeGap,
      () => isLast() && isOpen(),
    )
  }
}

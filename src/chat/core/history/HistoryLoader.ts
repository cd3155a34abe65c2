import { askTwice } from '@/core/graphql/askTwice'
import { nextNetworkReturn } from '@/core/http/networkReturns'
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
 * Loads a part of a conversation into the store. It begins with the newest messages, or with those around one, and grows by a
 * page at either end. Pushes keep it up to date. When some were lost, it has a gap until `catchUp` has closed that.
 */
export class HistoryLoader {
  /** Each takes over from the one before. */
  private beginnings = 0
  /** Each takes over from the one before. */
  private catchUps = 0
  /** Settles with the last beginning. */
  private begun: Promise<unknown> = Promise.resolve()
  /** The next ones at either end, while they are on their way. Another part of the conversation has others. */
  private pages: { [direction in Direction]?: Promise<void> } = {}

  constructor(
    private readonly store: MessageStore,
    private readonly history: ChannelHistory,
  ) {}

  /**
   * Begins anew, with the newest messages or with those around one. Resolves with whether they are there: somebody may have
   * begun anew elsewhere since. Rejects when they can't be loaded.
   */
  begin(targetId?: string): Promise<boolean> {
    const beginning = ++this.beginnings
    const { catchUps } = this
    const ask = () => (targetId ? this.history.fetchAround(targetId) : this.history.fetchNewest())
    const put = (loaded: LoadedMessages, part: LoadedWindow) => {
      this.pages = {}
      const fresh = startWith(loaded, part)
      // Pushes may have been lost since it was asked for.
      return catchUps === this.catchUps ? fresh : withGap(fresh)
    }
    const loading = this.store.load(
      async () => [await ask()],
      put,
      () => beginning === this.beginnings,
    )
    this.begun = loading.catch(() => {})
    return loading
  }

  /** The person wants to be in the part that is loaded, and not in another that may be on its way. */
  stay(): void {
    this.beginnings++
  }

  /** Adds the next page. Rejects when it can't be loaded. While it is on its way, nobody asks for another one. */
  loadMore(direction: Direction): Promise<void> {
    const { pages } = this
    pages[direction] ??= this.loadPage(direction).finally(() => {
      pages[direction] = undefined
    })
    return pages[direction]
  }

  /** For after a time in which pushes may have been lost. It goes on until what came then is there. */
  async catchUp(): Promise<void> {
    this.store.noteGap()
    const attempt = ++this.catchUps
    const isLast = () => attempt === this.catchUps
    const isNeeded = async () => {
      // Whoever has begun anew meanwhile has closed the gap, unless that has failed.
      await this.begun
      return isLast() && this.store.get().gapAfter !== undefined
    }
    while (await isNeeded()) {
      try {
        await askTwice(() => this.closeGap(isLast))
      } catch {
        await nextNetworkReturn()
      }
    }
  }

  /** What is on its way is not wanted any more, and pushes will be lost from now on. */
  close(): void {
    this.beginnings++
    this.catchUps++
    this.pages = {}
    this.store.noteGap()
  }

  private async loadPage(direction: Direction): Promise<void> {
    const { pages } = this
    const isWanted = () => pages === this.pages
    // A full list loses messages at the other end, from which that page would go on.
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
      // The list may end elsewhere by then, after a catch-up or because it is full. The page would leave a hole.
      const fits = () => end === findEnd(this.store.get(), direction)
      if (await this.store.load(ask, put, () => isWanted() && fits())) return
    }
    if (isWanted()) throw new Error('The list does not keep still')
  }

  /** Whoever is at the end gets the newest messages, and whoever reads further up those around the gap. */
  private async closeGap(isLast: () => boolean): Promise<void> {
    const { gapAfter } = this.store.get()
    const isAtEnd = () => !gapAfter || !(this.store.get().hasNewer || this.store.isReadingOlder)
    const wasAtEnd = isAtEnd()
    const ask = () =>
      gapAfter && !wasAtEnd ? this.history.fetchAround(gapAfter, FIRST_PAGE) : this.history.fetchNewest()
    // Meanwhile, a beginning may have closed it, and whoever goes on towards newer messages moves it. The newest messages
    // say nothing of those to which somebody has scrolled up since.
    const isOpen = () => this.store.get().gapAfter === gapAfter && (isAtEnd() || !wasAtEnd)
    await this.store.load(
      async () => [await ask()],
      this.store.closeGap,
      () => isLast() && isOpen(),
    )
  }
}

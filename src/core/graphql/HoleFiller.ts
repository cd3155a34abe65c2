import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'

/**
 * Lets a page's query read again what other operations have left out of its data. Two pages may go on leaving
 * holes in each other's data, so each filling within a minute of the last one waits a second longer.
 */
export class HoleFiller {
  private filling = Promise.resolve(false)
  private isRunning = false
  private isAwaited = false
  private endedAt = Number.NEGATIVE_INFINITY
  private waitMs = 0

  constructor(
    private readonly refresh: () => Promise<boolean>,
    /** Called when there is no answer and something can't be drawn without it. */
    private readonly giveUp: () => void,
  ) {}

  /** One filling serves all who ask while it runs. */
  fill(isAwaited: boolean): Promise<boolean> {
    const sinceLast = Date.now() - this.endedAt
    // Who has awaited a filling asks again right after it when it has not helped, and must go on.
    if (isAwaited && !this.isRunning && sinceLast < TimeMs.SECOND) return this.filling
    this.isAwaited ||= isAwaited
    if (!this.isRunning) {
      this.waitMs = sinceLast > TimeMs.MINUTE ? 0 : this.waitMs + TimeMs.SECOND
      this.filling = this.run()
    }
    return this.filling
  }

  private async run(): Promise<boolean> {
    this.isRunning = true
    await delay(this.waitMs)
    const hasAnswer = await this.refresh()
    if (!hasAnswer && this.isAwaited) this.giveUp()
    this.isRunning = false
    this.isAwaited = false
    this.endedAt = Date.now()
    return hasAnswer
  }
}

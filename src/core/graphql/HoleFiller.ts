import type { Environment, OperationDescriptor, Store } from 'relay-runtime'
import { TimeMs } from '@/core/time/TimeMs'

const FILLINGS_A_MINUTE = 3

/**
 * Another operation can link a record into a page's data of which it has read fewer fields than the page shows.
 * This notices such holes, and lets the page's query ask again.
 */
export class HoleFiller {
  /** Open are those that the page goes on with. */
  private holes: 'none' | 'new' | 'known' | 'open' = 'none'
  private seenEpoch = -1
  private filling: Promise<boolean> | undefined
  private filledAt: number[] = []

  constructor(
    private readonly environment: Environment,
    private readonly operation: OperationDescriptor,
    /** Says whether there was an answer. */
    private readonly ask: () => Promise<boolean>,
  ) {}

  /** Whether the latest change of the record store has left holes. */
  hasNewHoles(): boolean {
    this.look()
    return this.holes === 'new'
  }

  /** Asks for what is missing, if anything is, and says whether the page can go on with what there is then. */
  async fill(): Promise<boolean> {
    this.look()
    if (this.holes === 'none' || this.holes === 'open') return true
    this.filling ??= this.run().finally(() => {
      this.filling = undefined
    })
    return this.filling
  }

  /** Once for each change of the store, however many components ask. */
  private look(): void {
    // Relay's types leave out how it counts the changes.
    const epoch = (this.environment.getStore() as Store & { getEpoch(): number }).getEpoch()
    if (epoch === this.seenEpoch) return
    this.seenEpoch = epoch
    if (this.environment.check(this.operation).status !== 'missing') this.holes = 'none'
    else if (this.holes === 'none') this.holes = 'new'
    else if (this.holes === 'new') this.holes = 'known'
  }

  private async run(): Promise<boolean> {
    const now = Date.now()
    this.filledAt = this.filledAt.filter((time) => now - time < TimeMs.MINUTE)
    // Two pages may go on leaving holes in each other's data.
    const isPointless = this.filledAt.push(now) > FILLINGS_A_MINUTE
    const canGoOn = isPointless || (await this.ask())
    if (this.holes !== 'none') this.holes = canGoOn ? 'open' : 'known'
    return canGoOn
  }
}

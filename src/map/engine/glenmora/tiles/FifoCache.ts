interface Sized {
  byteLength: number
}

/** Keeps things until all together take too much memory. Then it forgets the oldest. */
export class FifoCache<Thing extends Sized> {
  private readonly things = new Map<string, Thing>()
  private byteLength = 0

  constructor(private readonly mostBytes: number) {}

  get = (id: string): Thing | undefined => this.things.get(id)

  /** Each id only once, as long as its thing is there. */
  set(id: string, thing: Thing): void {
    this.things.set(id, thing)
    this.byteLength += thing.byteLength
    for (const [oldest, { byteLength }] of this.things) {
      if (this.byteLength <= this.mostBytes) break
      this.things.delete(oldest)
      this.byteLength -= byteLength
    }
  }
}

interface Sized {
  byteLength: number
}

/** Keeps things until they take up too much memory together. Then it forgets the oldest. */
export class FifoCache<Thing extends Sized> {
  private readonly things = new Map<string, Thing>()
  private byteLength = 0

  constructor(private readonly maxBytes: number) {}

  get = (id: string): Thing | undefined => this.things.get(id)

  /** Only set an id again once its thing has been forgotten. */
  set(id: string, thing: Thing): void {
    this.things.set(id, thing)
    this.byteLength += thing.byteLength
    for (const [oldest, { byteLength }] of this.things) {
      if (this.byteLength <= this.maxBytes) break
      this.things.delete(oldest)
      this.byteLength -= byteLength
    }
  }
}

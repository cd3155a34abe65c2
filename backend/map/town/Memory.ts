/** Keeps things that are costly to create, and forgets the oldest when there are too many. */
export class Memory<Key, Thing> {
  private readonly things = new Map<Key, Thing>()

  constructor(private readonly most: number) {}

  get(key: Key, create: () => Thing): Thing {
    const known = this.things.get(key)
    if (known !== undefined) return known
    const thing = create()
    this.things.set(key, thing)
    if (this.things.size > this.most) this.things.delete(this.things.keys().next().value!)
    return thing
  }
}

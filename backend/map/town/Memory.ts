/** Keeps what is costly to make, and forgets the oldest when there is too much of it. */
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

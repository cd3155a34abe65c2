/**
 * The data that a subject keeps for each person, by their ids. People without data of their own have the defaults:
 * most of the made-up people, the crowd and everybody who signs up.
 *
 *     createData: () => new ByPerson(() => ({ wins: 0 }), { ada: { wins: 3 } })
 *     data.games.get(me.id).wins++
 */
export class ByPerson<Kept extends object> extends Map<string, Kept> {
  constructor(
    private readonly createDefaults: (id: string) => Kept,
    madeUp: Record<string, Partial<Kept>> = {},
  ) {
    super()
    for (const [id, kept] of Object.entries(madeUp)) Object.assign(this.get(id), kept)
  }

  override get(id: string): Kept {
    const kept = super.get(id) ?? this.createDefaults(id)
    this.set(id, kept)
    return kept
  }
}

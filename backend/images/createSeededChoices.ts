import { createHash } from 'node:crypto'

/** The same name always leads to the same choices. */
export const createSeededChoices = (name: string) => {
  const bytes = createHash('sha256').update(name).digest().values()
  const next = (): number => bytes.next().value!
  return {
    between: (low: number, high: number) => low + (next() / 255) * (high - low),
    oneOf: <Item>(items: readonly Item[]): Item => items[next() % items.length]!,
  }
}

import { isPlainObject } from 'es-toolkit/predicate'

type Changes<Value> = Value extends readonly unknown[] ? Value : Value extends object ? Partial<Value> : Value

/** What a test or a developer wants to be different; the rest stays as it is. */
export type Arrangement<State> = { [Key in keyof State]?: Changes<State[Key]> }

/** Records are merged key by key, everything else is replaced. */
export function arrange<State extends object>(state: State, changes: Arrangement<State>): void {
  const record = state as Record<string, unknown>
  for (const [key, value] of Object.entries(changes)) {
    const current = record[key]
    record[key] = isPlainObject(current) && isPlainObject(value) ? { ...current, ...value } : value
  }
}

export type JsonRecord = Record<string, unknown>

const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Leaves out `__proto__`: if it were copied, that key would change what other objects inherit. */
const parse = (text: string): unknown =>
  JSON.parse(text, (key, value) => (key === '__proto__' ? undefined : value))

/** Parses a stored record. Some were written as text twice. Anything that is not a record becomes an empty one. */
export function parseRecord(text: string): JsonRecord {
  const value = parse(text)
  const record = typeof value === 'string' && value ? parse(value) : value
  return isRecord(record) ? record : {}
}

/** A copy as it will be read after the next start: a date becomes ISO text, and keys without a value are gone. */
export const copyAsJson = (record: object): JsonRecord => parseRecord(JSON.stringify(record))

/**
 * Merges JSON values key by key, also inside objects and arrays. Items that only the target's array has are kept. With
 * `keepsShape`, objects and arrays are also kept if the source has something else in their place.
 */
export function mergeInto<Target extends object>(target: Target, source: object, keepsShape = false): Target {
  const values = target as JsonRecord
  for (const [key, value] of Object.entries(source)) {
    const old = Object.hasOwn(values, key) ? values[key] : undefined
    const areAlike = Array.isArray(value) ? Array.isArray(old) : isRecord(value) && isRecord(old)
    if (areAlike) mergeInto(old as object, value, keepsShape)
    else if (!keepsShape || !(old instanceof Object)) values[key] = value
  }
  return target
}

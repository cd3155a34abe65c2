export type JsonRecord = Record<string, unknown>

const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Leaves `__proto__` out: copied on, that key would change what other objects inherit. */
const parse = (text: string): unknown =>
  JSON.parse(text, (key, value) => (key === '__proto__' ? undefined : value))

/** The record that a stored text holds. Some were written as text twice; what holds no record is an empty one. */
export function parseRecord(text: string): JsonRecord {
  const value = parse(text)
  const record = typeof value === 'string' && value ? parse(value) : value
  return isRecord(record) ? record : {}
}

/** A copy as it will read after the next start: a date is its ISO text, and a key without a value is gone. */
export const copyAsJson = (record: object): JsonRecord => parseRecord(JSON.stringify(record))

/**
 * Merges JSON values key by key, also inside objects and arrays. Items that only the target's array has stay. With
 * `keepsShape`, so does an object or an array for which the source has something else.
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

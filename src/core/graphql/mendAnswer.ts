import { LIST_FIELDS } from './__generated__/listFields'

/** The chat counts the messages of an answer, to know whether there are more. So each one keeps its place. */
const COUNTED_LIST = 'messages'

/** Deeper than any query asks. Only what people have sent can go on, such as the `metadata` of their messages. */
const MAX_DEPTH = 100

const isGap = (entry: unknown): boolean => entry === null || (entry as { node?: unknown }).node === null

/**
 * Some backends leave null where the schema promises a list, or in a list an entry that they cannot tell, such as a
 * connection's edge without its node. So that people see all the rest, the answer gets an empty list there, and the others
 * close up.
 *
 * What is nested too deep is cut off: the record store would fail over it, and take in nothing more.
 */
export function mendAnswer(data: object, depth = 0): void {
  const fields = data as Record<string, unknown>
  for (const name in fields) {
    const value = fields[name]
    if (value === null && LIST_FIELDS.has(name)) fields[name] = []
    if (value === null || typeof value !== 'object') continue
    if (Array.isArray(value) && name !== COUNTED_LIST && value.some(isGap))
      fields[name] = value.filter((entry) => !isGap(entry))
    if (depth < MAX_DEPTH) mendAnswer(fields[name] as object, depth + 1)
    else fields[name] = null
  }
}

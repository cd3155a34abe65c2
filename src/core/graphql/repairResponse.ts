import { LIST_FIELDS } from './__generated__/listFields'

/** The chat counts the messages of an answer to find out whether there are more, so this list keeps its gaps. */
const COUNTED_LIST = 'messages'

/** Deeper than any query asks for. Only what people have sent can go deeper, such as the `metadata` of messages. */
const MAX_DEPTH = 100

const isGap = (entry: unknown): boolean => entry === null || (entry as { node?: unknown }).node === null

/**
 * Some backends return null where the schema promises a list, or for an entry of a list that they cannot load, such as
 * a connection's edge without its node. So that people still see the rest, a missing list becomes an empty one, and
 * empty entries are removed.
 *
 * Anything nested too deep is cut off: the record store would fail on it and accept nothing more.
 */
export function repairResponse(data: object, depth = 0): void {
  const fields = data as Record<string, unknown>
  for (const name in fields) {
    const value = fields[name]
    if (value === null && LIST_FIELDS.has(name)) fields[name] = []
    if (value === null || typeof value !== 'object') continue
    if (Array.isArray(value) && name !== COUNTED_LIST && value.some(isGap))
      fields[name] = value.filter((entry) => !isGap(entry))
    if (depth < MAX_DEPTH) repairResponse(fields[name] as object, depth + 1)
    else fields[name] = null
  }
}

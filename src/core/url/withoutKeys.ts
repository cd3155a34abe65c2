import { mergeQuery } from './query'

/** The query without these keys, starting with "?" unless it is empty. */
export function withoutKeys(search: string, ...keys: string[]): string {
  const rest = mergeQuery(Object.fromEntries(keys.map((key) => [key, undefined])), search)
  return rest && `?${rest}`
}

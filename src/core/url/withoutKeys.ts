import { mergeQuery } from './query'

/** The rest of a query, ready to stand in an address. */
export function withoutKeys(search: string, ...keys: string[]): string {
  const rest = mergeQuery(Object.fromEntries(keys.map((key) => [key, undefined])), search)
  return rest && `?${rest}`
}

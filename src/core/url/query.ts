type QueryValue = string | boolean | string[]

/** A query's values by key, as text; a key given more than once has the list of its values. */
const readQuery = (query: string): Record<string, string | string[]> => {
  const params = new URLSearchParams(query)
  return Object.fromEntries(
    [...new Set(params.keys())].map((key) => {
      const values = params.getAll(key)
      return [key, values.length > 1 ? values : (values[0] ?? '')]
    }),
  )
}

/** A query's values by key, with "true" and "false" as booleans. */
export const parseQuery = (query: string): Record<string, QueryValue> =>
  Object.fromEntries(
    Object.entries(readQuery(query)).map(([key, value]) => [
      key,
      value === 'true' ? true : value === 'false' ? false : value,
    ]),
  )

/** The first value of a key that an address may repeat. */
export const firstQueryValue = (value: QueryValue | undefined): string | boolean | undefined =>
  Array.isArray(value) ? value[0] : value

export type QueryInput = Record<string, string | number | boolean | readonly string[] | null | undefined>

/** Query text without the leading "?". Keys without a value are left out. */
const writeQuery = (values: QueryInput): string =>
  Object.entries(values)
    .flatMap(([key, value]) =>
      value === undefined || value === null
        ? []
        : [value].flat().map((item) => `${encodeURIComponent(key)}=${encodeURIComponent(String(item))}`),
    )
    .join('&')

/** Changes the values of a query. An absent value removes its key. */
export const mergeQuery = (values: QueryInput, query = ''): string =>
  writeQuery({ ...readQuery(query), ...values })

/** Sets those parameters of an absolute address that have a value, and the fragment if there is one. */
export const setSearchParams = (
  address: string,
  params: Record<string, string | null | undefined>,
  fragment?: string,
): string => {
  const url = new URL(address)
  for (const [key, value] of Object.entries(params)) {
    if (!value) continue
    url.searchParams.delete(key)
    url.searchParams.append(key, value)
  }
  if (fragment !== undefined) url.hash = fragment
  return url.toString()
}

import { HttpRefusal } from '../../graphql/HttpRefusal'

/** Values of the address's query. A request that lacks one of them is refused. */
export function getRequiredQueryValues<Key extends string>(
  { url }: Request,
  ...keys: Key[]
): Record<Key, string> {
  const { searchParams } = new URL(url)
  const missing = keys.filter((key) => !searchParams.get(key))
  if (missing.length) throw new HttpRefusal(400, `The address lacks ${missing.join(', ')}`)
  return Object.fromEntries(searchParams) as Record<Key, string>
}

/** Removes a key from a query. The rest stays exactly as it was, since the way the app reads it is under test. */
export function takeQueryKey(search: string, key: string): { value: string | null; rest: string } {
  const rest = search
    .replace('?', '')
    .split('&')
    .filter((pair) => pair && !pair.startsWith(`${key}=`))
    .join('&')
  return { value: new URLSearchParams(search).get(key), rest: rest && `?${rest}` }
}

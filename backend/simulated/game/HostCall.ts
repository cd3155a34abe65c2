/** A message that the page has sent to its host. */
export interface HostCall {
  action: string
  /** All but the action and the promise id, as texts. */
  parameters: Record<string, string>
  /** Present when the page waits for an answer. */
  promiseId?: string
  url: string
  /** For each answer that the page got, whether it took it. */
  accepted: boolean[]
}

/** Decodes a value. It may contain percent signs that encode nothing. */
const decode = (value: string) =>
  value.replace(/(%[\da-f]{2})+/gi, (encoded) => {
    try {
      return decodeURIComponent(encoded)
    } catch {
      return encoded
    }
  })

/** Reads a "uniwebview://?name=value&…" address. */
export function readHostCall(url: string): HostCall {
  const pairs = url.slice(url.indexOf('?') + 1).split('&')
  const { action, promiseId, ...parameters } = Object.fromEntries(
    pairs.map((pair) => {
      const end = pair.indexOf('=')
      return [pair.slice(0, end), decode(pair.slice(end + 1))]
    }),
  ) as Record<string, string> & { action: string }
  return { action, parameters, promiseId, url, accepted: [] }
}

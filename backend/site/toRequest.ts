import type { EventEmitter } from 'node:events'
import type { IncomingMessage } from 'node:http'
import { Readable } from 'node:stream'

/**
 * Converts Node's request to one like those of `fetch`; null if its address or method is invalid. It is aborted if the
 * client disconnects before the response.
 */
export function toRequest(incoming: IncomingMessage, outgoing: EventEmitter): Request | null {
  const { method, headers, url } = incoming
  const caller = new AbortController()
  outgoing.on('close', () => caller.abort())
  try {
    const address = new URL(`http://${headers.host}${url}`)
    // Throws on invalid escapes, so that the code behind this doesn't have to check for them.
    decodeURIComponent(address.pathname)
    return new Request(address, {
      method,
      headers: Object.entries(headers).map(([name, value]): [string, string] => [name, String(value)]),
      body: method === 'GET' || method === 'HEAD' ? null : (Readable.toWeb(incoming) as ReadableStream),
      signal: caller.signal,
      // @ts-expect-error Node needs it for streamed bodies; the DOM's types don't know it
      duplex: 'half',
    })
  } catch {
    return null
  }
}

import type { ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { createGzip } from 'node:zlib'

const IS_TEXT = /^(text\/(?!event-stream)|application\/json|image\/svg)/

/** Streams an answer out, texts compressed for those who take it. */
export async function sendResponse(request: Request, response: Response, outgoing: ServerResponse) {
  const isZipped =
    IS_TEXT.test(response.headers.get('Content-Type') ?? '') &&
    request.headers.get('Accept-Encoding')?.includes('gzip')
  for (const [name, value] of response.headers) outgoing.appendHeader(name, value)
  if (isZipped) outgoing.setHeader('Content-Encoding', 'gzip')
  outgoing.writeHead(response.status)
  if (!response.body || request.method === 'HEAD') return outgoing.end()
  const body = Readable.fromWeb(response.body as never)
  await (isZipped ? pipeline(body, createGzip(), outgoing) : pipeline(body, outgoing))
}

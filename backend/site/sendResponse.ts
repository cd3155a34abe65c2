import type { ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'

export async function sendResponse(request: Request, response: Response, outgoing: ServerResponse) {
  for (const [name, value] of response.headers) outgoing.appendHeader(name, value)
  outgoing.writeHead(response.status)
  if (!response.body || request.method === 'HEAD') return outgoing.end()
  await pipeline(Readable.fromWeb(response.body as never), outgoing)
}

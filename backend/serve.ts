import { readFile } from 'node:fs/promises'
import { createServer, type IncomingMessage } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join, resolve, sep } from 'node:path'
import { Readable } from 'node:stream'
import type { Backend } from './createBackend'
import { playPage, servePlayed } from './played/played'

const TYPES: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
}

const toRequest = (incoming: IncomingMessage): Request => {
  const hasBody = incoming.method !== 'GET' && incoming.method !== 'HEAD'
  return new Request(`http://${incoming.headers.host}${incoming.url}`, {
    method: incoming.method,
    headers: Object.entries(incoming.headers).flatMap(([name, value]) =>
      value === undefined ? [] : [[name, String(value)] as [string, string]],
    ),
    body: hasBody ? (Readable.toWeb(incoming) as ReadableStream) : null,
    // @ts-expect-error Node needs it for streamed bodies; the DOM's types don't know it
    duplex: 'half',
  })
}

/** A file of the built app; every other path is the single page. */
async function readAppFile(folder: string, request: Request): Promise<Response> {
  const { pathname } = new URL(request.url)
  const file = resolve(folder, `.${decodeURIComponent(pathname)}`)
  const type = TYPES[extname(file)]
  if (!type) return playPage(request, await readFile(join(folder, 'index.html'), 'utf8'))
  const body = file.startsWith(folder + sep) ? await readFile(file).catch(() => null) : null
  if (!body) return new Response('Not found', { status: 404 })
  const isFingerprinted = pathname.startsWith('/assets/')
  return new Response(new Uint8Array(body), {
    headers: {
      'Content-Type': type,
      'Cache-Control': isFingerprinted ? 'max-age=31536000, immutable' : 'no-cache',
    },
  })
}

export interface Site {
  origin: string
  close(): Promise<void>
}

/** Serves the built app and its backend on one origin. Port 0 takes any free one. */
export async function serve(backend: Backend, { app = 'dist', port = 0 } = {}): Promise<Site> {
  const folder = resolve(join(import.meta.dirname, '..'), app)
  const server = createServer(async (incoming, outgoing) => {
    const request = toRequest(incoming)
    const answer =
      (await backend.fetch(request)) ?? (await servePlayed(request)) ?? (await readAppFile(folder, request))
    outgoing.writeHead(answer.status, Object.fromEntries(answer.headers))
    if (answer.body) Readable.fromWeb(answer.body as never).pipe(outgoing)
    else outgoing.end()
  })
  await new Promise<void>((listening, failed) => {
    server.once('error', failed)
    server.listen(port, 'localhost', listening)
  })
  return {
    origin: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((closed) => {
        server.close(() => closed())
        server.closeAllConnections()
      }),
  }
}

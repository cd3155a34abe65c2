import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join, resolve } from 'node:path'
import { serveControl } from './control/serveControl'
import type { Backend } from './createBackend'
import { serveGateway } from './realtime/serveGateway'
import { readRunningBundleFile } from './simulated/phone/serveRunningBundle'
import { serveSimulated, simulatePage } from './simulated/simulated'
import { compress } from './site/compress'
import type { PageScript } from './site/PageScript'
import { readAppFile } from './site/readAppFile'
import { sendAsset } from './site/sendAsset'
import { sendResponse } from './site/sendResponse'
import { toRequest } from './site/toRequest'

export interface Site {
  origin: string
  close(): Promise<void>
}

interface SiteOptions {
  /** The folder of the built app, relative to the project's root. */
  app?: string
  /** By default, the page is that of the built app. */
  readPage?: () => Promise<string>
  pageScript?: PageScript
  /** Compresses texts. That takes seconds of processor time, and only makes a difference on a slow network. */
  isCompressed?: boolean
}

interface Options extends SiteOptions {
  /** With 0, any free port is used. */
  port?: number
}

/** Whether a person opens an address. A script that requests a missing file must get an error instead of a page. */
const isVisit = ({ method, headers, url }: Request) => {
  const destination = headers.get('Sec-Fetch-Dest')
  const isPage = destination ? /^(document|iframe)$/.test(destination) : !/\.\w+$/.test(new URL(url).pathname)
  return isPage && ['GET', 'HEAD'].includes(method)
}

/** For pages from other origins: a release that somebody is trying out, and other sites with the 3D map. */
const FOR_ALL = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'Authorization, Content-Type, X-Client-Info, X-Csrf-Token',
  'Access-Control-Expose-Headers': 'Date',
}

const openToAll = ({ body, status, headers }: Response) =>
  new Response(body, { status, headers: { ...Object.fromEntries(headers), ...FOR_ALL } })

/** A server for the app and its backend that doesn't listen yet, and a function that closes its open connections. */
export function createSite(
  backend: Backend,
  { app = 'dist', readPage, pageScript, isCompressed }: SiteOptions = {},
) {
  const folder = resolve(import.meta.dirname, '..', app)
  readPage ??= () => readFile(join(folder, 'index.html'), 'utf8')

  const answer = async (request: Request, peer?: string): Promise<Response> => {
    if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers: FOR_ALL })
    const ofBackend = await backend.fetch(request)
    if (ofBackend) return openToAll(ofBackend)
    const found =
      (await serveControl(backend.control, request, peer)) ??
      (await serveSimulated(request)) ??
      pageScript?.fetch(request) ??
      (await readRunningBundleFile(folder, new URL(request.url).pathname)) ??
      (await readAppFile(folder, new URL(request.url).pathname))
    if (found) return found
    if (!isVisit(request)) return new Response('Not found', { status: 404 })
    const page = await readPage()
    return simulatePage(request, pageScript?.addTo(page) ?? page)
  }

  const server = createServer(async (incoming, outgoing) => {
    if (!isCompressed && (await sendAsset(folder, incoming, outgoing))) return
    const request = toRequest(incoming, outgoing)
    if (!request) return outgoing.writeHead(400).end('Bad request')
    const response = await answer(request, incoming.socket.remoteAddress).catch((error) => {
      if (!request.signal.aborted) console.error(error)
      return new Response('The backend has failed', { status: 500 })
    })
    const sent = isCompressed ? await compress(request, response) : response
    await sendResponse(request, sent, outgoing).catch(() => outgoing.destroy())
  })
  return { server, closeConnections: serveGateway(server, backend) }
}

/** Serves the built app and its backend on one origin. */
export async function serve(backend: Backend, { port = 0, ...options }: Options = {}): Promise<Site> {
  const { server, closeConnections } = createSite(backend, options)
  await new Promise<void>((listening, failed) => {
    server.once('error', failed)
    server.listen(port, 'localhost', listening)
  })
  return {
    origin: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((closed) => {
        server.close(() => closed())
        closeConnections()
        server.closeAllConnections()
      }),
  }
}

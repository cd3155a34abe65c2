import type { IncomingMessage, ServerResponse } from 'node:http'
import { readAppFile } from './readAppFile'

const assets = new Map<string, { body: Buffer; headers: Record<string, string> }>()

/**
 * Answers a request for a file whose name changes with its content; false for any other. A page requests hundreds of
 * them, so they are cached, and skip what the backend's own responses need.
 */
export async function sendAsset(
  folder: string,
  { method, url = '' }: IncomingMessage,
  outgoing: ServerResponse,
): Promise<boolean> {
  if (method !== 'GET' || !/^\/assets\/[\w.-]+$/.test(url)) return false
  let asset = assets.get(folder + url)
  if (!asset) {
    const response = await readAppFile(folder, url)
    if (!response) return false
    asset = { body: Buffer.from(await response.arrayBuffer()), headers: Object.fromEntries(response.headers) }
    assets.set(folder + url, asset)
  }
  outgoing.writeHead(200, { ...asset.headers, 'Content-Length': asset.body.length }).end(asset.body)
  return true
}

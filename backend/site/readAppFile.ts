import { readFile } from 'node:fs/promises'
import { extname, join, sep } from 'node:path'

const TYPES: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}

/** A file of the built app in `folder`, except for the page itself; null if there is none with that name. */
export async function readAppFile(folder: string, path: string): Promise<Response | null> {
  const file = join(folder, decodeURIComponent(path))
  const isServed = file.startsWith(folder + sep) && extname(file) !== '.html'
  const body = isServed && (await readFile(file).catch(() => null))
  if (!body) return null
  // The names of these files change with their content, so they can be cached for ever.
  const isFingerprinted = /^\/(assets|translations)\//.test(path)
  return new Response(body, {
    headers: {
      'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
      'Cache-Control': isFingerprinted ? 'max-age=31536000, immutable' : 'no-cache',
    },
  })
}

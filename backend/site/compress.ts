import { createHash } from 'node:crypto'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'

const IS_TEXT = /^(text\/(?!event-stream)|application\/(json|wasm)|image\/svg)/

const pack = promisify(brotliCompress)

/** Compressed copies of the app's files, by their content. A host makes them once, so they are as small as possible. */
const packedFiles = new Map<string, Promise<Buffer>>()

function packFile(body: Buffer) {
  const content = createHash('sha1').update(body).digest('base64')
  if (!packedFiles.has(content)) packedFiles.set(content, pack(body))
  return packedFiles.get(content)!
}

/** Compresses texts for clients that accept it, as much as the host of a release does. */
export async function compress({ url, headers }: Request, response: Response): Promise<Response> {
  const isPacked =
    response.body &&
    IS_TEXT.test(response.headers.get('Content-Type') ?? '') &&
    headers.get('Accept-Encoding')?.includes('br')
  if (!isPacked) return response
  const body = Buffer.from(await response.arrayBuffer())
  const isFile = /^\/(assets|translations)\//.test(new URL(url).pathname)
  const packed = isFile
    ? await packFile(body)
    : await pack(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 4 } })
  const smaller = new Response(new Uint8Array(packed), response)
  smaller.headers.set('Content-Encoding', 'br')
  return smaller
}

import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'

const IS_TEXT = /^(text\/(?!event-stream)|application\/(json|wasm)|image\/svg)/

const pack = promisify(brotliCompress)

/** The copies of built files, by their path. A host makes them once, so they are as small as can be. */
const packedFiles = new Map<string, Promise<Buffer>>()

function packFile(path: string, body: Buffer) {
  if (!packedFiles.has(path)) packedFiles.set(path, pack(body))
  return packedFiles.get(path)!
}

/** Makes texts smaller for those who take that, as much as the host of a release does. */
export async function compress({ url, headers }: Request, response: Response): Promise<Response> {
  const isPacked =
    response.body &&
    IS_TEXT.test(response.headers.get('Content-Type') ?? '') &&
    headers.get('Accept-Encoding')?.includes('br')
  if (!isPacked) return response
  const body = Buffer.from(await response.arrayBuffer())
  const isBuiltFile = response.headers.get('Cache-Control')?.includes('immutable')
  const packed = isBuiltFile
    ? await packFile(new URL(url).pathname, body)
    : await pack(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 4 } })
  const smaller = new Response(new Uint8Array(packed), response)
  smaller.headers.set('Content-Encoding', 'br')
  return smaller
}

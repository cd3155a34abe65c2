import { buildGeometry } from './buildGeometry'
import { openBundle } from './openBundle'
import type { TileGeometry } from './TileGeometry'
import type { TileStyle } from './TileStyle'

type Bytes = Uint8Array<ArrayBuffer>

/** What the page asks of a worker. */
export interface TileRequests {
  'build-geometry': { question: { data: Bytes; style: Partial<TileStyle> }; answer: TileGeometry }
  /** Returns the tiles by their ids. */
  'decode-bundle': { question: { data: Bytes; key: string }; answer: Record<string, Bytes> }
}

type Kind = keyof TileRequests

export type TileRequest<Name extends Kind = Kind> = {
  [Each in Name]: { messageId: number; kind: Each } & TileRequests[Each]['question']
}[Name]

/** Each request gets a reply, in the order of the requests. */
export interface TileReply {
  messageId: number
  answer?: TileRequests[Kind]['answer']
  /** Why there is no answer. */
  error?: string
}

async function answer(request: TileRequest): Promise<[answer: TileReply['answer'], moved: ArrayBuffer[]]> {
  switch (request.kind) {
    case 'build-geometry': {
      const geometry = buildGeometry(request.data, request.style)
      const layers = Object.values(geometry.layers)
      return [geometry, layers.flatMap(({ buffer, index }) => [buffer.buffer, index.buffer])]
    }
    case 'decode-bundle': {
      const tiles = await openBundle(request.data, request.key)
      return [tiles, Object.values(tiles).map(({ buffer }) => buffer)]
    }
    default:
      throw new Error(`Unknown tile worker api: ${(request as TileRequest).kind}`)
  }
}

let latest: Promise<unknown> = Promise.resolve()

async function reply(request: TileRequest): Promise<void> {
  const { messageId } = request
  try {
    const [answered, transfer] = await answer(request)
    self.postMessage({ messageId, answer: answered } satisfies TileReply, { transfer })
  } catch (error) {
    self.postMessage({ messageId, error: `${request.kind}: ${error}` } satisfies TileReply)
  }
}

self.onmessage = ({ data }: MessageEvent<TileRequest>) => {
  latest = latest.then(() => reply(data))
}

import { randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join, parse } from 'node:path'
import { Refusal } from '../graphql/Refusal'
import type { Context, Subject } from '../subject'
import { drawCreature, drawEgg } from './drawCreature'
import { paintPlace } from './paintPlace'
import { drawPerson } from './people/drawPerson'

interface Picture {
  type: string
  bytes: ArrayBuffer
}

/** Uploaded pictures by their id. */
type Images = Map<string, Picture>

const PICTURE_TYPES = ['png', 'x-png', 'jpeg', 'pjpeg', 'gif', 'bmp', 'webp'].map((type) => `image/${type}`)

/** Stores an uploaded picture and returns its id, which is its path below "/images/". */
export async function savePicture(images: Images, file: File): Promise<string> {
  if (!PICTURE_TYPES.includes(file.type)) throw new Refusal('This file is no picture')
  const id = randomUUID()
  images.set(id, { type: file.type, bytes: await file.arrayBuffer() })
  return id
}

export const pictureUrl = ({ origin }: Context, id: string): string => `${origin}/images/${id}`

/** The photo's path below "/images/". It shows what the name mentions, in colours that also depend on the id. */
export const photoOf = (name: string, id: string): string =>
  `places/${encodeURIComponent(id)}/${name.toLowerCase().replaceAll(/[^a-z0-9]+/g, '-')}`

const respond = (body: BodyInit, type: string) =>
  new Response(body, {
    headers: { 'Content-Type': type, 'Cache-Control': 'max-age=3600', 'X-Content-Type-Options': 'nosniff' },
  })

const USUAL_SIZE = 600
const LARGEST_SIZE = 1200

/** Addresses of places can end with a size such as "=s124", like those of the games. */
const paint = ({ pathname, searchParams }: URL) => {
  const [address = '', sizeAtEnd] = pathname.split('=s')
  const size = Number(searchParams.get('size') ?? sizeAtEnd ?? USUAL_SIZE)
  if (!(size > 0)) return new Response('The size is a number of pixels', { status: 400 })
  return respond(paintPlace(address, Math.min(Math.ceil(size), LARGEST_SIZE)), 'image/png')
}

const drawing = (url: string, draw: (name: string) => string) =>
  respond(draw(decodeURIComponent(new URL(url).pathname.split('/').at(-1)!)), 'image/svg+xml')

/** The drawing that has the address's name; null if there is none. */
async function findDrawing(url: string) {
  const file = join(import.meta.dirname, 'drawings', `${parse(new URL(url).pathname).name}.svg`)
  const content = await readFile(file).catch(() => null)
  return content && respond(content, 'image/svg+xml')
}

const notFound = () => new Response('Not found', { status: 404 })

/**
 * Every name below "/images/people/" is somebody's portrait and every name below "/images/places/" a place's photo, so
 * made-up data needs no files. Uploaded pictures are returned as they were sent, whatever size is requested.
 */
export const images: Subject<Images> = {
  createData: () => new Map(),
  routes: {
    '/images/people/': ({ url }) => drawing(url, drawPerson),
    '/images/places/': ({ url }) => paint(new URL(url)),
    '/images/creatures/': ({ url }) => drawing(url, drawCreature),
    '/images/eggs/': ({ url }) => drawing(url, drawEgg),
    '/images/drawings/': async ({ url }) => (await findDrawing(url)) ?? notFound(),
    // Pictures that the app loads from other sites. Without a drawing of that name, it gets a photo of some place.
    '/static/images/': async ({ url }) => (await findDrawing(url)) ?? paint(new URL(url)),
    '/images/': ({ url }, { images }) => {
      const picture = images.get(new URL(url).pathname.slice('/images/'.length))
      return picture ? respond(picture.bytes, picture.type) : notFound()
    },
  },
}

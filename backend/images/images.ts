import { randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join, parse } from 'node:path'
import { Refusal } from '../graphql/Refusal'
import type { Context, Subject } from '../subject'
import { drawCreature, drawEgg } from './drawCreature'
import { paintPerson } from './paintPerson'
import { paintPlace } from './paintPlace'

interface Picture {
  type: string
  bytes: ArrayBuffer
}

/** Uploaded pictures by their id. */
type Images = Map<string, Picture>

const PICTURE_TYPES = ['png', 'x-png', 'jpeg', 'pjpeg', 'gif', 'bmp', 'webp'].map((type) => `image/${type}`)

/** Keeps an uploaded picture and gives its id, which is its path below "/images/". */
export async function savePicture(images: Images, file: File): Promise<string> {
  if (!PICTURE_TYPES.includes(file.type)) throw new Refusal('This file is no picture')
  const id = randomUUID()
  images.set(id, { type: file.type, bytes: await file.arrayBuffer() })
  return id
}

export const pictureUrl = ({ origin }: Context, id: string): string => `${origin}/images/${id}`

const respond = (body: BodyInit, type: string) =>
  new Response(body, {
    headers: { 'Content-Type': type, 'Cache-Control': 'max-age=3600', 'X-Content-Type-Options': 'nosniff' },
  })

const USUAL_SIZE = 600
const LARGEST_SIZE = 1200

const paint = (url: URL, draw: typeof paintPlace) => {
  const size = Number(url.searchParams.get('size') ?? USUAL_SIZE)
  if (!(size > 0)) return new Response('The size is a number of pixels', { status: 400 })
  return respond(draw(url.pathname.split('/').at(-1)!, Math.min(Math.ceil(size), LARGEST_SIZE)), 'image/png')
}

const drawing = (url: string, draw: (name: string) => string) =>
  respond(draw(decodeURIComponent(new URL(url).pathname.split('/').at(-1)!)), 'image/svg+xml')

const DRAWINGS = join(import.meta.dirname, 'drawings')

/** Pictures that the app loads from other sites. Without a drawing of that name, it is a photo of some place. */
async function findStaticPicture(url: URL) {
  const drawing = await readFile(join(DRAWINGS, `${parse(url.pathname).name}.svg`)).catch(() => null)
  return drawing ? respond(drawing, 'image/svg+xml') : paint(url, paintPlace)
}

/**
 * Every name below "/images/people/" is somebody's portrait and every name below "/images/places/" a place's photo,
 * so made-up data needs no files. Uploaded pictures come as they were sent, in whatever size they are asked for.
 */
export const images: Subject<Images> = {
  createData: () => new Map(),
  routes: {
    '/images/people/': ({ url }) => paint(new URL(url), paintPerson),
    '/images/places/': ({ url }) => paint(new URL(url), paintPlace),
    '/images/creatures/': ({ url }) => drawing(url, drawCreature),
    '/images/eggs/': ({ url }) => drawing(url, drawEgg),
    '/static/images/': ({ url }) => findStaticPicture(new URL(url)),
    '/images/': ({ url }, { images }) => {
      const picture = images.get(new URL(url).pathname.slice('/images/'.length))
      return picture ? respond(picture.bytes, picture.type) : new Response('Not found', { status: 404 })
    },
  },
}

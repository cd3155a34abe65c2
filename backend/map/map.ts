import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Subject } from '../subject'
import { nameOfPlace } from './town/nameOfPlace'
import { createStyle } from './town/style'
import { drawTile } from './town/tile'

const MAPLIBRE = join(import.meta.dirname, '../../node_modules/maplibre-gl/dist')

const respond = (body: BodyInit, type: string) =>
  new Response(body, { headers: { 'Content-Type': type, 'Cache-Control': 'max-age=3600' } })

async function bundle(): Promise<string> {
  const { build } = await import('vite')
  const result = await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: {
      write: false,
      rolldownOptions: { input: join(import.meta.dirname, 'vendor/script.ts'), output: { format: 'iife' } },
    },
  })
  const [output] = [result].flat() as { output: { code: string }[] }[]
  return output!.output[0]!.code
}

let script: Promise<string> | undefined

const tiles = new Map<string, Uint8Array>()

/** A made-up land to show on maps, and the script that plays the map vendor's. */
export const map: Subject<null> = {
  createData: () => null,
  fields: {
    Query: { reverseGeocode: (_source, { input }) => ({ reverseGeocode: nameOfPlace(input.location) }) },
  },
  routes: {
    '/maps/style': ({ url }) => {
      const { origin, searchParams } = new URL(url)
      return respond(JSON.stringify(createStyle(origin, searchParams.has('night'))), 'application/json')
    },
    '/maps/tiles/': ({ url }) => {
      const path = new URL(url).pathname.slice('/maps/tiles/'.length)
      const [zoom, column, row] = path.split('/').map(Number)
      const tile = tiles.get(path) ?? drawTile(zoom!, column!, row!)
      if (tiles.size > 1000) tiles.clear()
      tiles.set(path, tile)
      return respond(tile as never, 'application/x-protobuf')
    },
    '/maps/vendor.js': async () => {
      script ??= bundle()
      return respond(await script, 'text/javascript')
    },
    '/maps/vendor/': async ({ url }) => {
      const file = new URL(url).pathname.slice('/maps/vendor/'.length)
      if (!/^maplibre-gl(-worker)?\.(mjs|css)$/.test(file)) return new Response('Not found', { status: 404 })
      const type = file.endsWith('css') ? 'text/css' : 'text/javascript'
      return respond(await readFile(join(MAPLIBRE, file)), type)
    },
  },
}

import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Refusal } from '../graphql/Refusal'
import { isPlace } from '../location/isPlace'
import { readPlace } from '../location/readPlace'
import { bundleScript } from '../site/bundleScript'
import type { Subject } from '../subject'
import { groundRoutes } from './ground/groundRoutes'
import { otherSiteRoutes } from './other-site/otherSiteRoutes'
import { findPlace, searchPlaces } from './places'
import { createStyle } from './town/createStyle'
import { drawTile } from './town/drawTile'
import { Memory } from './town/Memory'
import { nameOfPlace } from './town/nameOfPlace'
import { LAST_ZOOM } from './town/TileDrawing'

const MAPLIBRE = join(import.meta.dirname, '../../node_modules/maplibre-gl/dist')

const respond = (body: BodyInit, type: string) =>
  new Response(body, { headers: { 'Content-Type': type, 'Cache-Control': 'max-age=3600' } })

const tiles = new Memory<string, Uint8Array>(2000)

/** A tile by its address: zoom, column and row. Null if there is no such tile. */
function getTile(path: string): Uint8Array | null {
  const [zoom, column, row] = (/^(\d+)\/(\d+)\/(\d+)$/.exec(path) ?? []).slice(1).map(Number)
  if (zoom === undefined || zoom > LAST_ZOOM || Math.max(column!, row!) >= 2 ** zoom) return null
  return tiles.get(path, () => drawTile(zoom, column!, row!))
}

/** A made-up world to show on maps, and the script that simulates the map vendor's. */
export const map: Subject<null> = {
  createData: () => null,
  fields: {
    Query: {
      reverseGeocode: (_source, { input }) => ({ reverseGeocode: nameOfPlace(input.location) }),
      placesSummarySearch(_source, { input }) {
        const around = readPlace(input.location || null)
        if (around && !isPlace(around)) throw new Refusal('That is no place')
        return searchPlaces(input.searchText, input.radius, around)
      },
      place: (_source, { placeId }) => findPlace(placeId),
    },
  },
  routes: {
    ...groundRoutes,
    ...otherSiteRoutes,
    '/maps/style': ({ url }) => {
      const { origin, searchParams } = new URL(url)
      return respond(JSON.stringify(createStyle(origin, searchParams.has('night'))), 'application/json')
    },
    '/maps/tiles/': ({ url }) => {
      const tile = getTile(new URL(url).pathname.slice('/maps/tiles/'.length))
      return tile
        ? respond(tile as never, 'application/x-protobuf')
        : new Response('Not found', { status: 404 })
    },
    '/maps/vendor.js': async () => respond(await bundleScript('map/vendor/script.ts'), 'text/javascript'),
    '/maps/vendor/': async ({ url }) => {
      const file = new URL(url).pathname.slice('/maps/vendor/'.length)
      if (!/^maplibre-gl(-worker)?\.(mjs|css)$/.test(file)) return new Response('Not found', { status: 404 })
      const type = file.endsWith('css') ? 'text/css' : 'text/javascript'
      return respond(await readFile(join(MAPLIBRE, file)), type)
    },
  },
}

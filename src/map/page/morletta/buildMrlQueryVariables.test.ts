import { expect, it } from 'vitest'
import { createMapFilter } from '../../filters/createMapFilter'
import { NO_MAP_FILTER_CHOICES } from '../../filters/MapFilterChoices'
import type { NearbyDrawerTab } from '../nearby/NearbyDrawerTab'
import { buildMrlDrawerQueryVariables } from './buildMrlDrawerQueryVariables'
import { buildMrlFilterQueryVariables } from './buildMrlFilterQueryVariables'

const BOUNDS = { sw: { lat: 1, lng: 1 }, ne: { lat: 2, lng: 2 } }
const CHANNEL = {
  id: 'morletta',
  sources: [
    { name: 'game', dropTypes: ['MRL_GYM', 'MRL_ROUTE', 'POST', 'DRAGON'] },
    { name: 'empty', dropTypes: null },
  ],
}
const SETTINGS: Record<string, number> = {
  mapMinZoomLvlClusterableMapObjects: 11,
  mapMinZoomLvlNonClusterableMapObjects: 13,
}
const getSetting = ((key: string) => SETTINGS[key]) as never
const lookAt = (zoomLevel: number) => ({ bounds: BOUNDS, center: BOUNDS.sw, zoomLevel })

type Variables = ReturnType<typeof buildMrlFilterQueryVariables>

/** What is asked for: active places, and the kinds of the first source in the box; "few" of them or all. */
function summarize({ realityChannelMapObjectsInLatLngBoundsInput: input, ...asks }: Variables) {
  const kinds = input.sources[0]!.dropTypes.join(' ')
  return [
    asks.includeNearbyActivePois && 'active places',
    asks.includeRealityChannelMapObjectsInLatLngBounds && (input.limitDropCount ? `few: ${kinds}` : kinds),
  ]
    .filter((part) => part !== false)
    .join(', ')
}

it.each<[zoom: number, openTab: NearbyDrawerTab | null, showRoutes: boolean, asked: string]>([
  [15, null, false, 'MRL_GYM POST'],
  [15, null, true, 'MRL_GYM MRL_ROUTE POST'],
  [12, null, false, 'few: MRL_GYM POST'],
  [10.9, null, true, 'MRL_ROUTE POST'],
  [15, 'pois', false, 'active places'],
  [10, 'posts', true, 'POST'],
  [12, 'routes', false, 'MRL_ROUTE'],
])(
  'at zoom %f with the list at %s and routes %s, the map asks for: %s',
  (zoom, openTab, showRoutes, asked) => {
    const shown = { openTab, showRoutes }
    expect(summarize(buildMrlDrawerQueryVariables(lookAt(zoom), CHANNEL, shown, getSetting))).toBe(asked)
  },
)

it.each([
  [15, [], 'MRL_GYM MRL_ROUTE POST'],
  [11, ['ROUTES'], 'few: MRL_ROUTE'],
  [10, [], 'MRL_ROUTE POST'],
  [15, ['PARKS'], ''],
])('at zoom %f with the filters %j, the map asks for: %s', (zoom, types, asked) => {
  const filters = types.map((type) => createMapFilter(type, NO_MAP_FILTER_CHOICES)!)
  const variables = buildMrlFilterQueryVariables(lookAt(zoom), CHANNEL, filters, getSetting)
  expect(summarize(variables)).toBe(asked)
  expect(variables.realityChannelMapObjectsInLatLngBoundsInput.sources[1]!.dropTypes).toEqual([])
})

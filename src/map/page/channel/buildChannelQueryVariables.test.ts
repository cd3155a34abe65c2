import { expect, it } from 'vitest'
import { createMapFilter } from '../../filters/createMapFilter'
import { NO_MAP_FILTER_CHOICES } from '../../filters/MapFilterChoices'
import { buildChannelQueryVariables } from './buildChannelQueryVariables'

const BOUNDS = { sw: { lat: 1, lng: 1 }, ne: { lat: 2, lng: 2 } }
const CHANNEL = {
  id: 'morletta',
  sources: [
    { name: 'game', dropTypes: ['MRL_GYM', 'MRL_ROUTE', 'DRAGON'] },
    { name: 'people', dropTypes: ['CLUB'] },
  ],
}
const SETTINGS: Record<string, number> = {
  mapMinZoomLvlClusterableMapObjects: 11,
  mapMinZoomLvlNonClusterableMapObjects: 13,
}

const build = (zoomLevel: number, ...filters: string[]) => {
  const { includeRealityChannelMapObjectsInLatLngBounds: asks, ...variables } = buildChannelQueryVariables(
    { bounds: BOUNDS, center: BOUNDS.sw, zoomLevel },
    CHANNEL,
    filters.map((type) => createMapFilter(type, NO_MAP_FILTER_CHOICES)!),
    ((key: string) => SETTINGS[key]) as never,
  )
  return { asks, ...variables.realityChannelMapObjectsInLatLngBoundsInput }
}

it.each([
  [10.9, false, false],
  [11, true, true],
  [12.9, true, true],
  [13, true, false],
])('at zoom %f it asks for objects: %s, for a few: %s', (zoomLevel, asks, limitDropCount) => {
  expect(build(zoomLevel)).toMatchObject({ asks, limitDropCount, zoomLevel, bounds: BOUNDS })
})

it('asks for the kinds that the app knows and the filters want', () => {
  const getKinds = (...filters: string[]) => build(15, ...filters).sources.map(({ dropTypes }) => dropTypes)
  expect(getKinds()).toEqual([['MRL_GYM', 'MRL_ROUTE'], ['CLUB']])
  expect(getKinds('GYMS')).toEqual([['MRL_GYM'], []])
  expect(getKinds('ROUTES', 'GROUPS')).toEqual([['MRL_ROUTE'], ['CLUB']])
})

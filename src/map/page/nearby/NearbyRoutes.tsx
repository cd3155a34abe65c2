import { sortBy } from 'es-toolkit'
import type { MrlRouteInfoCard_mapObject$key } from '@/__generated__/MrlRouteInfoCard_mapObject.graphql'
import { getDistanceKm } from '@/core/geo/distance'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { MrlRouteInfoCard } from '../../objects/cards/routes/MrlRouteInfoCard'
import { NearbyCards } from './NearbyCards'

type Route = MrlRouteInfoCard_mapObject$key & {
  readonly id: string
  readonly mrlRoute?: { readonly startPoi?: { readonly location?: Location | null } | null } | null
}

interface Props<Item> {
  routes: readonly Item[]
  onOpen: (route: Item) => void
}

/** Sorted by the distance from the device to their start. Routes with an unknown start come last. */
export function NearbyRoutes<Item extends Route>({ routes, onOpen }: Props<Item>) {
  const position = useCurrentPosition()
  const getDistance = ({ mrlRoute }: Item) => {
    const start = mrlRoute?.startPoi?.location
    return position && start && toLatLng(start) ? getDistanceKm(start, position.coords) : Infinity
  }
  return (
    <NearbyCards>
      {sortBy(routes, [getDistance]).map((route) => (
        <MrlRouteInfoCard key={route.id} mapObject={route} onCardClick={() => onOpen(route)} />
      ))}
    </NearbyCards>
  )
}

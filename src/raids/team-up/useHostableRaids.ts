import { useCallback, useContext, useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type {
  useHostableRaids_Query,
  useHostableRaids_Query$data,
} from '@/__generated__/useHostableRaids_Query.graphql'
import { EMPTY_BOUNDS, getBoundsAroundPoint } from '@/core/geo/bounds'
import { getDistanceKm } from '@/core/geo/distance'
import { toLatLng } from '@/core/geo/LatLng'
import { LastLoadedContext } from '@/core/graphql/LastLoadedContext'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import { useClock } from '@/core/time/useClock'
import { useCurrentLocation, useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { canHostRaid } from '../rules/canHostRaid'
import { RAID_SEARCH_RADIUS_METERS } from '../rules/raidDistances'

export type HostableRaid = useHostableRaids_Query$data['mapObjectsInLatLngBounds'][number]

export type HostableRaidSearch = ReturnType<typeof useHostableRaids>

/**
 * Where the person was first found, or where they were at the last refresh of the list around this. Later moves don't
 * change it.
 */
function useFirstPlace(mayAsk?: boolean) {
  const { getCurrentPosition } = useCurrentLocation()
  const here = toLatLng(useCurrentPosition()?.coords)
  const lastLoadedAt = useContext(LastLoadedContext)
  const [known, setKnown] = useState({ place: here, lastLoadedAt })
  const { place } = known
  if (here && (!place || known.lastLoadedAt !== lastLoadedAt)) setKnown({ place: here, lastLoadedAt })

  const [isLocating, setIsLocating] = useState(!place)
  const locate = useCallback(async () => {
    setIsLocating(true)
    await getCurrentPosition(undefined, { mayAsk })
    setIsLocating(false)
  }, [getCurrentPosition, mayAsk])
  const isUnknown = !place
  useEffect(() => {
    if (isUnknown) void locate()
  }, [isUnknown, locate])
  return { place, isLocating, locate }
}

/**
 * The raids around the person that they can invite others to, the nearest first. With `mayAsk`, the phone may ask for
 * permission to use their position.
 */
export function useHostableRaids({ mayAsk }: { mayAsk?: boolean } = {}) {
  const { place, isLocating, locate } = useFirstPlace(mayAsk)
  const here = useCurrentPosition()?.coords
  const bounds = place ? getBoundsAroundPoint(RAID_SEARCH_RADIUS_METERS, place) : EMPTY_BOUNDS
  const { data, failure, retry } = useLazyQuery<useHostableRaids_Query>(
    graphql`
      query useHostableRaids_Query($mapObjectsInput: MapObjectsInLatLngBoundsInput!) {
        mapObjectsInLatLngBounds(input: $mapObjectsInput) {
          id
          mrlGym {
            isEventGym
            location {
              latitude
              longitude
            }
            raid {
              bossName
              bossImageUrl
              rating
              endTime
            }
            ...BaseRaidCardWithInfoView_mrlGym
          }
          ...RaidOption_mapObject
        }
      }
    `,
    { mapObjectsInput: { bounds, sources: [], mapObjectTypes: ['MRL_GYM'] } },
    place !== null,
    // In a cached response, a boss that the map already shows may still be an egg.
    { force: true },
  )
  // After a refresh at another place, the known raids stay until the new ones have loaded.
  const [known, setKnown] = useState(data)
  if (data && data !== known) setKnown(data)
  const getHostable = () =>
    (known?.mapObjectsInLatLngBounds ?? []).filter(
      ({ mrlGym }) => mrlGym && here && canHostRaid(mrlGym, here),
    )
  // Renders again when it gets too late for one of them.
  useClock(() => getHostable().length)
  const getDistance = ({ mrlGym }: HostableRaid) => getDistanceKm(mrlGym?.location ?? {}, here ?? {})
  const raids = getHostable().sort((one, other) => getDistance(one) - getDistance(other))
  const isPlaceUnknown = !place && !isLocating
  return {
    raids,
    isSearching: place ? !known && !failure : isLocating,
    isPlaceUnknown,
    /** Nothing is known about the raids there. */
    hasFailed: isPlaceUnknown || Boolean(failure),
    retry: place ? retry : locate,
  }
}

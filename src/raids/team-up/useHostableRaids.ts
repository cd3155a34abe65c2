import { useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type {
  useHostableRaids_Query,
  useHostableRaids_Query$data,
} from '@/__generated__/useHostableRaids_Query.graphql'
import { EMPTY_BOUNDS, getBoundsAroundPoint, type MapBounds } from '@/core/geo/bounds'
import { getDistanceKm } from '@/core/geo/distance'
import { toLatLng } from '@/core/geo/LatLng'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import { useCurrentLocation, useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { canHostRaid } from '../rules/canHostRaid'
import { RAID_SEARCH_RADIUS_METERS } from '../rules/raidDistances'

export type HostableRaid = useHostableRaids_Query$data['mapObjectsInLatLngBounds'][number]

/** Where to look; null where nobody knows where the person is. Later moves don't change it. */
function useSearchBounds(): MapBounds | null | undefined {
  const { getCurrentPosition, getKnownPosition } = useCurrentLocation()
  const [bounds, setBounds] = useState<MapBounds | null>()
  useEffect(() => {
    const locate = async () => {
      const place = toLatLng((getKnownPosition() ?? (await getCurrentPosition()))?.coords)
      setBounds((known) => known ?? (place && getBoundsAroundPoint(RAID_SEARCH_RADIUS_METERS, place)))
    }
    void locate()
  }, [getCurrentPosition, getKnownPosition])
  return bounds
}

/** The raids around the person to which they can invite others, the nearest first. */
export function useHostableRaids() {
  const bounds = useSearchBounds()
  const here = useCurrentPosition()?.coords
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
    { mapObjectsInput: { bounds: bounds ?? EMPTY_BOUNDS, sources: [], mapObjectTypes: ['MRL_GYM'] } },
    Boolean(bounds),
  )
  const getDistance = ({ mrlGym }: HostableRaid) => getDistanceKm(mrlGym?.location ?? {}, here ?? {})
  const raids = (data?.mapObjectsInLatLngBounds ?? [])
    .filter(({ mrlGym }) => mrlGym && here && canHostRaid(mrlGym, here))
    .sort((one, other) => getDistance(one) - getDistance(other))
  return { raids, isSearching: bounds !== null && !data && !failure, hasFailed: Boolean(failure), retry }
}

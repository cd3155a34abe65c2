import { useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type { NearbyClubsQR_Query } from '@/__generated__/NearbyClubsQR_Query.graphql'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { isStandalone } from '@/core/platform/platform'
import { useOnReturn } from '@/core/state/useOnReturn'
import {
  type DevicePosition,
  useCurrentLocation,
  useCurrentPosition,
} from '@/location/position/CurrentLocationContext'
import { getBoundStringsAroundCurrentLocation } from '@/location/position/getBoundsAroundCurrentLocation'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PageContent } from '@/ui/pages/PageContent'
import { NearbyClubs } from './NearbyClubs'

/** Fifty miles. */
const RADIUS_METERS = 80_500

interface Area extends Pick<NearbyClubsQR_Query['variables'], 'latLngBounds'> {
  /** Where the device was when the area was chosen. */
  position: DevicePosition | undefined
}

/** Loads the clubs that the person can join. `close` is called when the app has navigated to one of them. */
export default function NearbyClubsQR({ close }: { close?: () => void }) {
  const location = useCurrentLocation()
  const isLocated = useCurrentPosition() !== undefined
  const { getPermissionState } = useAppPermissions()
  // After joining, the page around this may have to show the person's own clubs.
  const refreshPage = useRefresh()
  const [area, setArea] = useState<Area>()
  const findArea = async (mayAsk?: boolean) => {
    const latLngBounds = await getBoundStringsAroundCurrentLocation(RADIUS_METERS, location, mayAsk)
    setArea({ latLngBounds, position: location.getKnownPosition() })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again once the position is known
  useEffect(() => {
    const locate = async () => {
      // Without the question, people who have never been asked for their location would read that there are no groups.
      const mayAsk = isStandalone && (await getPermissionState('geolocation', true)) === 'prompt'
      await findArea(mayAsk)
    }
    void locate()
  }, [location, getPermissionState, isLocated])
  // The person may have allowed it in the settings.
  useOnReturn(useIsAppActive(), () => {
    if (!isLocated) void location.getCurrentPosition()
  })
  // While they were away, they may have gone to another town.
  useRefreshAfterAbsence({ refresh: () => location.getCurrentPosition().then(() => findArea()) })
  if (!area) return <UIDelayedSpinner />
  return (
    <PageContent>
      <QueryView<NearbyClubsQR_Query>
        // The empty result from before the position was known must not be kept.
        key={String(area.position !== undefined)}
        query={graphql`
          query NearbyClubsQR_Query($latLngBounds: LatLngBoundsInput!) {
            me {
              id
            }
            ...NearbyClubs_query @arguments(latLngBounds: $latLngBounds)
          }
        `}
        variables={{ latLngBounds: area.latLngBounds }}
        fetchPolicy="store-and-network"
        keepsData
      >
        {(query) =>
          query.me && (
            <NearbyClubs
              query={query}
              position={area.position}
              currentUserId={query.me.id}
              close={close}
              onDidJoin={refreshPage}
            />
          )
        }
      </QueryView>
    </PageContent>
  )
}

import { useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type { NearbyClubsQR_Query } from '@/__generated__/NearbyClubsQR_Query.graphql'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { isStandalone } from '@/core/platform/platform'
import { useOnReturn } from '@/core/state/useOnReturn'
import { useCurrentLocation, useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { getBoundStringsAroundCurrentLocation } from '@/location/position/getBoundsAroundCurrentLocation'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PageContent } from '@/ui/pages/PageContent'
import { NearbyClubs } from './NearbyClubs'

/** Fifty miles. */
const RADIUS_METERS = 80_500

/** Loads the clubs that the person can join. `close` is called when the app has navigated to one of them. */
export default function NearbyClubsQR({ close }: { close?: () => void }) {
  const location = useCurrentLocation()
  const isLocated = useCurrentPosition() !== undefined
  const { getPermissionState } = useAppPermissions()
  // After joining, the page around this may have to show the person's own clubs.
  const refreshPage = useRefresh()
  const [latLngBounds, setLatLngBounds] = useState<NearbyClubsQR_Query['variables']['latLngBounds']>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again once the position is known
  useEffect(() => {
    const locate = async () => {
      // Without the question, people who have never been asked for their location would read that there are no groups.
      const mayAsk = isStandalone && (await getPermissionState('geolocation', true)) === 'prompt'
      setLatLngBounds(await getBoundStringsAroundCurrentLocation(RADIUS_METERS, location, mayAsk))
    }
    void locate()
  }, [location, getPermissionState, isLocated])
  // The person may have allowed it in the settings.
  useOnReturn(useIsAppActive(), () => {
    if (!isLocated) void location.getCurrentPosition()
  })
  if (!latLngBounds) return <UIDelayedSpinner />
  return (
    <PageContent>
      <QueryView<NearbyClubsQR_Query>
        query={graphql`
          query NearbyClubsQR_Query($latLngBounds: LatLngBoundsInput!) {
            me {
              id
            }
            ...NearbyClubs_query @arguments(latLngBounds: $latLngBounds)
          }
        `}
        variables={{ latLngBounds }}
        fetchPolicy="store-and-network"
      >
        {(query) =>
          query.me && (
            <NearbyClubs query={query} currentUserId={query.me.id} close={close} onDidJoin={refreshPage} />
          )
        }
      </QueryView>
    </PageContent>
  )
}

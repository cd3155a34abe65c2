import { useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type { NearbyClubsQR_Query } from '@/__generated__/NearbyClubsQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { getBoundStringsAroundCurrentLocation } from '@/location/position/getBoundsAroundCurrentLocation'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PageContent } from '@/ui/pages/PageContent'
import { NearbyClubs } from './NearbyClubs'

/** Fifty miles. */
const RADIUS_METERS = 80_500

/** Loads the clubs that the person can join. `close` is called when the app has navigated to one of them. */
export default function NearbyClubsQR({ close }: { close?: () => void }) {
  const location = useCurrentLocation()
  // After joining, the page around this may have to show the person's own clubs.
  const refreshPage = useRefresh()
  const [latLngBounds, setLatLngBounds] = useState<NearbyClubsQR_Query['variables']['latLngBounds']>()
  useEffect(() => {
    void getBoundStringsAroundCurrentLocation(RADIUS_METERS, location).then(setLatLngBounds)
  }, [location])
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

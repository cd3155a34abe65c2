import { act, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect } from 'vitest'
import type { MapOfChannel_Query } from '@/__generated__/MapOfChannel_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { startBackend } from '../../../../testing/startBackend'
import ActivityCenterMap from './ActivityCenterMap'
// Imported here so that these parts, which the app loads lazily, don't slow down a test.
import '../../engine/providers/google/openGoogleMap'
import '../nearby/ActivityFeed'
import './SelectedCard'

/** The query of Morletta's map. */
export const MAP_QUERY = 'MrlRealityChannelQR_Query'
export const START = { lat: 51.4769, lng: 0.001 }

/** The router of the rendered page. */
export let router: Router
const Outside = () => {
  router = useRouter()
  return null
}

interface Props {
  path: string
  channelId?: string
  selectRealityChannel?: (game: string) => void
}

/** The map of a channel. The history starts on another page, so tests can see what the map adds to it. */
export const MapOfChannel = ({ path, channelId = 'morletta', selectRealityChannel }: Props) => (
  <MemoryRouter initialEntries={['/clubs', path]}>
    <Outside />
    <UrlActionProvider>
      <RouteMatchedPage paths={Object.values(ActivityCenterRoutes)}>
        <QueryView<MapOfChannel_Query>
          query={graphql`
            query MapOfChannel_Query($id: ID!) {
              realityChannelById(id: $id) {
                ...ActivityCenterMap_realityChannel
              }
            }
          `}
          variables={{ id: channelId }}
          keepsData
        >
          {({ realityChannelById: channel }) => (
            <ActivityCenterMap
              selectedRealityChannel={channel!}
              selectRealityChannel={selectRealityChannel}
            />
          )}
        </QueryView>
      </RouteMatchedPage>
    </UrlActionProvider>
  </MemoryRouter>
)

export async function openMap(props: Partial<Props> = {}, backend = startBackend()) {
  const maps = simulateMapScript()
  const path = `/map?lat=${START.lat}&lng=${START.lng}&z=15`
  const page = renderWithBackend(<MapOfChannel path={path} {...props} />, backend)
  await waitFor(() => expect(maps).toHaveLength(1))
  // Finding one by its role would take seconds among hundreds of markers.
  await waitFor(() => expect(document.querySelector('button')).toBeTruthy())
  return {
    ...page,
    getMarkers: () => screen.queryAllByRole('button', { name: /, Gym$/ }),
    countQuestions: () => backend.control.getReceived(MAP_QUERY).length,
    getMap: () => maps.at(-1)!,
    getAddress: () => new URLSearchParams(router.location.search),
    moveTo: (place: { lat: number; lng: number }) => act(() => maps.at(-1)!.setCenter(place)),
  }
}

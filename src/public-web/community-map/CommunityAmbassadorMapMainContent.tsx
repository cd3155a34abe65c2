import { useDeferredValue, useMemo, useState } from 'react'
import { graphql } from 'react-relay'
import type { CommunityAmbassadorMapMainContent_query$key } from '@/__generated__/CommunityAmbassadorMapMainContent_query.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import { useMapEvent, useMapPage } from '@/map/MapPageContext'
import { KeepSelectionVisible } from '@/map/page/channel/KeepSelectionVisible'
import { MapCorner } from '@/map/page/root/MapCorner'
import { MapObjectType } from '@/map/record/MapObjectType'
import { PublicMapCards } from './cards/PublicMapCards'
import { PublicClusterMapLayer } from './dots/PublicClusterMapLayer'
import { MapCardPlace } from './frame/MapCardPlace'
import { getPublicMapObjectPosition } from './getPublicMapObjectPosition'
import { PublicMapMarker } from './markers/PublicMapMarker'
import { NothingHere } from './NothingHere'
import { PublicMapFilter } from './PublicMapFilter'
import { PublicMapFilterOption } from './PublicMapFilterOption'
import { useOpenedMapObjects } from './useOpenedMapObjects'

/** From this zoom on, each object has a marker. */
const MARKER_ZOOM = 13

const NOTHING: readonly never[] = []

const FILTERED_KINDS: Partial<Record<PublicMapFilterOption, MapObjectType>> = {
  [PublicMapFilterOption.CommunityAmbassadorMeetup]: MapObjectType.CA_EVENT,
  [PublicMapFilterOption.PopularPark]: MapObjectType.PARK,
}

interface Props {
  query: CommunityAmbassadorMapMainContent_query$key
  /** Whether the data is for what the map currently shows. */
  isUpToDate: boolean
}

/** What is on the map: dots from afar, markers close up, and the card of whatever somebody has tapped. */
export function CommunityAmbassadorMapMainContent({ isUpToDate, ...props }: Props) {
  const { camera, setAutoCentering } = useMapInstance()
  const { selectedMapObjectId: selectedId, selectMapObject, getViewport } = useMapPage()
  const { communityAmbassadorMeetupsInLatLngBounds: found } = useFragmentData(
    graphql`
      fragment CommunityAmbassadorMapMainContent_query on Query
      @argumentDefinitions(input: { type: "CommunityAmbassadorMeetupsInLatLngBoundsInput!" }) {
        communityAmbassadorMeetupsInLatLngBounds(input: $input) {
          mapObjects {
            id
            mapObjectType
            event {
              mapObjectLocation {
                latitude
                longitude
              }
              ...PublicEventMarker_event
              ...PublicEventCardView_publicEvent
            }
            park {
              location {
                latitude
                longitude
              }
              ...PublicParkMarker_park
              ...PublicParkCardView_park
            }
            ...PublicClusterMapLayer_mapObjects
          }
        }
      }
    `,
    props.query,
  )
  const mapObjects = found?.mapObjects ?? NOTHING
  useRefreshAfterAbsence()

  const [filter, setFilter] = useState<PublicMapFilterOption>(PublicMapFilterOption.All)
  const shown = useMemo(() => {
    const kind = FILTERED_KINDS[filter]
    return kind ? mapObjects.filter(({ mapObjectType }) => mapObjectType === kind) : mapObjects
  }, [mapObjects, filter])

  const [isZoomedOut, setIsZoomedOut] = useState(() => (getViewport()?.zoomLevel ?? 0) < MARKER_ZOOM)
  useMapEvent('zoom', (zoom) => setIsZoomedOut(zoom < MARKER_ZOOM))
  // Markers would slow down the flight to a dot. However the flight ends, the map is idle afterwards.
  const [isFlying, setIsFlying] = useState(false)
  useMapEvent('idle', () => setIsFlying(false))
  // A thousand markers take a moment. Until they are drawn, the map shows the dots and can be moved.
  const areDots = useDeferredValue(isZoomedOut || isFlying)

  const opened = useOpenedMapObjects(selectedId, shown)
  const flyTo = (mapObjectId: string) => {
    selectMapObject(mapObjectId)
    const { lat, lng } = getPublicMapObjectPosition(shown.find(({ id }) => id === mapObjectId)!)!
    // Objects with a coordinate of 0 have no marker.
    if (!lat || !lng) return
    setAutoCentering(false)
    setIsFlying(true)
    camera?.animateToLatLngZoom(lat, lng, MARKER_ZOOM)
  }

  const selected = shown.find(({ id }) => id === selectedId)
  const selectedPlace = selected && getPublicMapObjectPosition(selected)
  return (
    <>
      <MapCorner at="start">
        <PublicMapFilter selectedOption={filter} switchFilterOption={setFilter} />
      </MapCorner>
      <PublicClusterMapLayer
        mapObjects={areDots ? shown : NOTHING}
        selectedMapObjectId={selectedId ?? undefined}
        onClick={flyTo}
      />
      {!areDots &&
        shown.map((mapObject) => (
          <PublicMapMarker
            key={mapObject.id}
            mapObject={mapObject}
            isSelected={mapObject.id === selectedId}
            onClick={selectMapObject}
          />
        ))}
      {!areDots && selectedPlace && <KeepSelectionVisible key={selectedId} place={selectedPlace} />}
      <MapCardPlace>
        <NothingHere isShown={isUpToDate && !shown.length && !selectedId} />
        {selectedId && <PublicMapCards mapObjects={opened} selectedId={selectedId} />}
      </MapCardPlace>
    </>
  )
}

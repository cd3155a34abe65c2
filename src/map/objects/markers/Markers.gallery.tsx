import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { createOperationDescriptor, type Environment, getRequest } from 'relay-runtime'
import type {
  MarkersGallery_Query$data,
  MarkersGallery_Query$rawResponse,
} from '@/__generated__/MarkersGallery_Query.graphql'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { NO_MAP_FILTER_CHOICES } from '../../filters/MapFilterChoices'
import { type MapFilter, MapFilterContext } from '../../filters/MapFilterContext'
import { MapMarkerIcon } from './icon/MapMarkerIcon'
import { MapObjectMarkerRenderer } from './MapObjectMarkerRenderer'
import { MarkerSample } from './MarkerSample'
import styles from './Markers.gallery.module.css'
import { createMapObject, PINS, ROUTES, SAMPLES } from './markerSamples'
import { MrlRouteMarker } from './routes/MrlRouteMarker'

/** Writes the samples into the record store, as the response to a query would. */
function fillStore(environment: Environment) {
  const query = graphql`
    query MarkersGallery_Query @raw_response_type {
      me {
        ...MapObjectMarkerRenderer_me
      }
      mapObjectsById(ids: []) {
        id
        mrlRoute {
          ...MrlRouteMarker_mrlRoute
        }
        ...MapObjectMarkerRenderer_mapObject
      }
    }
  `
  const operation = createOperationDescriptor(getRequest(query), {})
  const data: MarkersGallery_Query$rawResponse = {
    me: { id: 'me', mrlBeacon: null, currentEphemeralChat: { id: 'chat-7' } },
    mapObjectsById: Object.entries({ ...SAMPLES, ...PINS, ...ROUTES }).map(createMapObject),
  }
  environment.commitPayload(operation, data)
  environment.retain(operation)
  return environment.lookup(operation.fragment).data as MarkersGallery_Query$data
}

const ROUTES_ALONE = {
  selectedMapFilters: [{ mapFilterType: 'ROUTES' } as MapFilter],
  setSelectedMapFilterTypes: () => {},
  mapFilterChoices: NO_MAP_FILTER_CHOICES,
  setMapFilterChoices: () => {},
}

interface SamplesProps {
  data: MarkersGallery_Query$data
  of: object
}

/** Each as it is, selected, and small. */
const Samples = ({ data: { me, mapObjectsById }, of }: SamplesProps) =>
  mapObjectsById
    .filter(({ id }) => id in of)
    .flatMap((mapObject) => [
      <span key={mapObject.id}>{mapObject.id}</span>,
      ...[{}, { selected: true, groupedCount: 3 }, { isMinimized: true }].map((look) => (
        <MarkerSample key={`${mapObject.id} ${Object.keys(look)[0]}`}>
          <MapObjectMarkerRenderer mapObject={mapObject} me={me!} selected={false} {...look} />
        </MarkerSample>
      )),
    ])

function Markers() {
  const environment = useRelayEnvironment()
  const [data] = useState(() => fillStore(environment))
  const { mrlRoute } = data.mapObjectsById.find(({ id }) => id in ROUTES)!
  return (
    <div className={styles.map}>
      <Samples data={data} of={SAMPLES} />
      <MapFilterContext value={ROUTES_ALONE}>
        <Samples data={data} of={ROUTES} />
        <span>Last stop</span>
        <MarkerSample>
          <MrlRouteMarker mrlRoute={mrlRoute!} selected={false} isEndpoint />
        </MarkerSample>
      </MapFilterContext>
      <MapMarkerIcon variant="quillmarLiveEvent" isFastFlaring className={styles.icon} />
      <MapMarkerIcon
        variant="public_event"
        alias="COMMUNITY_LEADER"
        isHovering
        className={`${styles.icon} ${styles.large}`}
      />
      <Samples data={data} of={PINS} />
    </div>
  )
}

export default function MarkersGallery() {
  return (
    <GraphQLEnvironmentProvider>
      <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
        <AnalyticsProvider contextArgs={{}}>
          <Markers />
        </AnalyticsProvider>
      </FeatureFlagContext>
    </GraphQLEnvironmentProvider>
  )
}

import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { createOperationDescriptor, type Environment, getRequest } from 'relay-runtime'
import type {
  CommunityMapGallery_Query$data,
  CommunityMapGallery_Query$rawResponse,
} from '@/__generated__/CommunityMapGallery_Query.graphql'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { TimeMs } from '@/core/time/TimeMs'
import { MarkerSample } from '@/map/objects/markers/MarkerSample'
import styles from './CommunityMap.gallery.module.css'
import { PublicEventCardView } from './cards/PublicEventCardView'
import { PublicParkCardView } from './cards/PublicParkCardView'
import { PublicMapErrorView } from './frame/PublicMapErrorView'
import { PublicEventMarker } from './markers/PublicEventMarker'
import { PublicParkMarker } from './markers/PublicParkMarker'
import { PublicMapFilter } from './PublicMapFilter'
import { PublicMapFilterOption } from './PublicMapFilterOption'

type MapObject = NonNullable<
  CommunityMapGallery_Query$rawResponse['communityAmbassadorMeetupsInLatLngBounds']
>['mapObjects'][number]

const location = { latitude: 51.4769, longitude: 0.001 }

const createMeetup = (id: string, badgeGrants: string[], details = {}): MapObject => ({
  id,
  park: null,
  event: {
    id: `${id}-event`,
    name: id,
    eventTime: new Date().toISOString(),
    eventEndTime: new Date(Date.now() + TimeMs.HOUR).toISOString(),
    clubName: 'Harbour Hunters',
    place: { name: 'At the old lighthouse' },
    mapObjectLocation: location,
    badgeGrants,
    ...details,
  },
})

const MAP_OBJECTS: MapObject[] = [
  createMeetup('Of an ambassador', ['MARKED_CA_EVENT']),
  createMeetup('Of a leader who is an ambassador, too', ['MARKED_CA_EVENT', 'MARKED_CL_EVENT']),
  createMeetup('Without marks, group, place and end', [], {
    clubName: null,
    place: null,
    eventEndTime: null,
  }),
  {
    id: 'park',
    event: null,
    park: { id: 'park', poiName: 'Juniper Green', location },
  },
]

/** Writes the samples into the record store, as the response to a query would. */
function fillStore(environment: Environment) {
  const query = graphql`
    query CommunityMapGallery_Query($input: CommunityAmbassadorMeetupsInLatLngBoundsInput!) @raw_response_type {
      communityAmbassadorMeetupsInLatLngBounds(input: $input) {
        mapObjects {
          id
          event {
            ...PublicEventMarker_event
            ...PublicEventCardView_publicEvent
          }
          park {
            ...PublicParkMarker_park
            ...PublicParkCardView_park
          }
        }
      }
    }
  `
  const corner = { lat: 0, lng: 0 }
  const input = { bounds: { sw: corner, ne: corner }, zoomLevel: 15 }
  const operation = createOperationDescriptor(getRequest(query), { input })
  const data: CommunityMapGallery_Query$rawResponse = {
    communityAmbassadorMeetupsInLatLngBounds: { mapObjects: MAP_OBJECTS },
  }
  environment.commitPayload(operation, data)
  environment.retain(operation)
  return environment.lookup(operation.fragment).data as CommunityMapGallery_Query$data
}

/** Each marker, both normal and selected, with its card. */
function MapObjects() {
  const environment = useRelayEnvironment()
  const [{ communityAmbassadorMeetupsInLatLngBounds }] = useState(() => fillStore(environment))
  return communityAmbassadorMeetupsInLatLngBounds!.mapObjects.map(({ id, event, park }) => (
    <div key={id} className={styles.mapObject}>
      {[false, true].map((selected) => (
        <MarkerSample key={String(selected)}>
          {event && <PublicEventMarker event={event} selected={selected} />}
          {park && <PublicParkMarker park={park} selected={selected} />}
        </MarkerSample>
      ))}
      {event && <PublicEventCardView publicEvent={event} appLink="/" />}
      {park && <PublicParkCardView park={park} />}
    </div>
  ))
}

export default function CommunityMapGallery() {
  const [option, setOption] = useState<PublicMapFilterOption>(PublicMapFilterOption.All)
  return (
    <GraphQLEnvironmentProvider endpoint="public">
      <div className={styles.map}>
        <PublicMapFilter selectedOption={option} switchFilterOption={setOption} />
        <MapObjects />
      </div>
      <PublicMapErrorView
        errorMessage="Sorry, something went wrong. Please try again."
        buttonText="Reload"
        onButtonClick={() => {}}
      />
    </GraphQLEnvironmentProvider>
  )
}

import { graphql } from 'react-relay'
import type { MapObjectPreviewCardRenderer_mapObject$key } from '@/__generated__/MapObjectPreviewCardRenderer_mapObject.graphql'
import type { MapObjectPreviewCardRenderer_me$key } from '@/__generated__/MapObjectPreviewCardRenderer_me.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import { MrlGymInfoCard } from '../gyms/MrlGymInfoCard'
import { ARDropPreviewCard } from '../places/ARDropPreviewCard'
import { EventPreviewCard } from '../places/EventPreviewCard'
import { GenericPreviewCard } from '../places/GenericPreviewCard'
import { GrhGatheringPointCard } from '../places/GrhGatheringPointCard'
import { MrlPlaygroundCard } from '../places/MrlPlaygroundCard'
import { ParkCardView } from '../places/ParkCardView'
import { MrlPowerspotCard } from '../power-spots/MrlPowerspotCard'
import { MrlRouteInfo } from '../routes/MrlRouteInfo'
import { ClubPreviewCard, PostPreviewCard } from './lazyCards'

interface Props {
  mapObject: MapObjectPreviewCardRenderer_mapObject$key
  me: MapObjectPreviewCardRenderer_me$key
}

/** The card for the object's own kind. The object has the record of that kind alone; some kinds have no card. */
export function MapObjectPreviewCardRenderer(props: Props) {
  const { map } = useMapInstance()
  const mapObject = useFragmentData(
    graphql`
      fragment MapObjectPreviewCardRenderer_mapObject on MapObject {
        id
        post {
          location {
            latitude
            longitude
          }
          ...PostPreviewCard_post
        }
        event {
          ...EventPreviewCard_event
        }
        club {
          ...ClubPreviewCard_club
        }
        mrlGym {
          __typename
        }
        mrlPowerspot {
          __typename
        }
        mrlRoute {
          __typename
        }
        mrlNimbraSocial {
          __typename
        }
        generic {
          __typename
        }
        grhGatheringPoint {
          __typename
        }
        webAR {
          __typename
        }
        park {
          __typename
        }
        ...MrlGymInfoCard_mapObject
        ...MrlPowerspotCard_mapObject
        ...MrlRouteInfo_mapObject
        ...MrlPlaygroundCard_mapObject
        ...GenericPreviewCard_mapObject
        ...GrhGatheringPointCard_mapObject
        ...ARDropPreviewCard_mapObject
        ...ParkCardView_mapObject
      }
    `,
    props.mapObject,
  )
  const me = useFragmentData(
    graphql`
      fragment MapObjectPreviewCardRenderer_me on User {
        ...MrlGymInfoCard_me
        ...MrlPowerspotCard_me
        ...GenericPreviewCard_me
        ...GrhGatheringPointCard_me
        ...EventPreviewCard_me
        ...PostPreviewCard_me
      }
    `,
    props.me,
  )
  const { id, post, event, club } = mapObject
  if (mapObject.mrlGym) return <MrlGymInfoCard mapObject={mapObject} me={me} />
  if (mapObject.mrlPowerspot) return <MrlPowerspotCard mapObject={mapObject} me={me} />
  if (mapObject.mrlRoute) return <MrlRouteInfo mapObject={mapObject} />
  if (mapObject.mrlNimbraSocial) return <MrlPlaygroundCard mapObject={mapObject} />
  if (mapObject.generic) return <GenericPreviewCard mapObject={mapObject} me={me} />
  if (mapObject.grhGatheringPoint) return <GrhGatheringPointCard mapObject={mapObject} me={me} />
  if (mapObject.webAR) return <ARDropPreviewCard mapObject={mapObject} />
  if (mapObject.park) return <ParkCardView mapObject={mapObject} />
  if (event) return <EventPreviewCard event={event} me={me} />
  if (club) return <ClubPreviewCard club={club} isDoneLoadingClubMembership />
  const place = toLatLng(post?.location)
  return (
    post && (
      <PostPreviewCard
        post={post}
        me={me}
        mapObjectId={id}
        onLocationClick={() => place && map?.panTo(place)}
      />
    )
  )
}

import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { MapObjectPreviewCardRenderer_mapObject$key } from '@/__generated__/MapObjectPreviewCardRenderer_mapObject.graphql'
import type { MapObjectPreviewCardRenderer_me$key } from '@/__generated__/MapObjectPreviewCardRenderer_me.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { useOnReturn } from '@/core/state/useOnReturn'
import { useIsPostShown } from '@/posts/hiding/useIsPostShown'
import { MapInstanceContext, useMapInstance } from '../../../engine/MapInstanceContext'
import { MapObjectType } from '../../../record/MapObjectType'
import { MrlGymInfoCard } from '../gyms/MrlGymInfoCard'
import { ARDropPreviewCard } from '../places/ARDropPreviewCard'
import { EventPreviewCard } from '../places/EventPreviewCard'
import { GenericPreviewCard } from '../places/GenericPreviewCard'
import { GrhGatheringPointCard } from '../places/GrhGatheringPointCard'
import { MrlPlaygroundCard } from '../places/MrlPlaygroundCard'
import { ParkCardView } from '../places/ParkCardView'
import { MrlPowerspotCard } from '../power-spots/MrlPowerspotCard'
import { MrlRouteInfo } from '../routes/MrlRouteInfo'
import { ClearSelection } from './ClearSelection'
import { ClubPreviewCard, PostPreviewCard } from './lazyCards'

interface Props {
  mapObject: MapObjectPreviewCardRenderer_mapObject$key
  me: MapObjectPreviewCardRenderer_me$key
  isSelected: boolean
}

/** The card for the kind of the object. Only the field of that kind has a value, and some kinds have no card. */
function Card(props: Omit<Props, 'isSelected'>) {
  const { map } = useMapInstance()
  const isPostShown = useIsPostShown()
  const mapObject = useFragmentData(
    graphql`
      fragment MapObjectPreviewCardRenderer_mapObject on MapObject {
        id
        mapObjectType
        isHidden
        post {
          author {
            id
          }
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
  if (mapObject.mapObjectType !== MapObjectType.POST) return null
  // The post was deleted, or is hidden from this person.
  if (!post || !isPostShown(mapObject)) return <ClearSelection mapObjectId={id} />
  const place = toLatLng(post.location)
  return (
    <PostPreviewCard
      post={post}
      me={me}
      mapObjectId={id}
      isUnderReview={mapObject.isHidden}
      onLocationClick={() => place && map?.panTo(place)}
    />
  )
}

/**
 * The card of a map object. Cards that are not selected get no `map`, so what they draw on it, such as the path of a
 * route, disappears.
 */
export function MapObjectPreviewCardRenderer({ isSelected, ...card }: Props) {
  const instance = useMapInstance()
  const behind = useMemo(() => ({ ...instance, map: null }), [instance])
  useOnReturn(isSelected, useRefresh())
  useRefreshAfterAbsence({ isNeeded: isSelected })
  return (
    <MapInstanceContext value={isSelected ? instance : behind}>
      <Card {...card} />
    </MapInstanceContext>
  )
}

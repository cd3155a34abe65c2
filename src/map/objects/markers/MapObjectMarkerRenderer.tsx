import { memo } from 'react'
import { graphql } from 'react-relay'
import type { MapObjectMarkerRenderer_mapObject$key } from '@/__generated__/MapObjectMarkerRenderer_mapObject.graphql'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { usePersonName } from '@/ui/people/usePersonName'
import { MrlPowerspotMarker } from './battles/MrlPowerspotMarker'
import { ClubMarker } from './ClubMarker'
import { EventMarker } from './EventMarker'
import { MrlGymMarker } from './gyms/MrlGymMarker'
import { MrlPlaygroundMarker } from './MrlPlaygroundMarker'
import { ParkMarker } from './ParkMarker'
import { ARDropMarker } from './pins/ARDropMarker'
import { GenericMarker } from './pins/GenericMarker'
import { PostMarker } from './pins/PostMarker'
import { MrlRouteMarker, type RouteMarkerProps } from './routes/MrlRouteMarker'

interface Props extends Omit<RouteMarkerProps, 'onClick'> {
  mapObject: MapObjectMarkerRenderer_mapObject$key
  me: MapObjectMarkerRenderer_me$key
  /** A tap on the marker. Pass the same function each time, or all markers re-render. */
  onSelect?: (mapObjectId: string) => void
}

/**
 * The marker for the kind of a map object. Renders nothing for kinds that the app doesn't know. It is memoized because
 * a map has hundreds of markers: when the page re-renders, only markers that change may do so.
 */
export const MapObjectMarkerRenderer = memo(({ onSelect, ...props }: Props) => {
  const { trackClientAction } = useAnalytics()
  const getPersonName = usePersonName()
  const { mapObject: mapObjectRef, me: meRef, ...look } = props
  const { id, mapObjectType, ...kinds } = useFragmentData(
    graphql`
      fragment MapObjectMarkerRenderer_mapObject on MapObject {
        id
        mapObjectType
        post {
          id
          author {
            displayName
            username
          }
          ...PostMarker_post
        }
        mrlGym {
          name
          ...MrlGymMarker_mrlGym
        }
        mrlPowerspot {
          name
          ...MrlPowerspotMarker_powerspot
        }
        mrlNimbraSocial {
          name
          ...MrlPlaygroundMarker_playground
        }
        mrlRoute {
          name
          ...MrlRouteMarker_mrlRoute
        }
        club {
          name
          ...ClubMarker_club
        }
        event {
          name
          ...EventMarker_event
        }
        webAR {
          name
          ...ARDropMarker_webAR
        }
        generic {
          name
          ...GenericMarker_generic
        }
        park {
          poiName
          ...ParkMarker_park
        }
      }
    `,
    mapObjectRef,
  )
  const me = useFragmentData(
    graphql`
      fragment MapObjectMarkerRenderer_me on User {
        ...GymChatMark_me
        ...GymFlareTimer_me
      }
    `,
    meRef,
  )
  const { post, mrlGym, mrlPowerspot, mrlNimbraSocial, mrlRoute, club, event, webAR, generic, park } = kinds
  const onClick = () => {
    if (!look.selected) {
      void trackClientAction('MapObjectClick', { dropId: id, dropType: mapObjectType })
      if (post) void trackClientAction('OpenPost', { postId: post.id, entryPoint: EntryPoint.MAP })
    }
    onSelect?.(id)
  }
  const named = mrlGym ?? mrlPowerspot ?? mrlNimbraSocial ?? mrlRoute ?? club ?? event ?? webAR ?? generic
  const ownName = post?.author ? getPersonName(post.author) : (named?.name ?? park?.poiName)
  const marker = { ...look, onClick, ownName }
  return (
    <>
      {post && <PostMarker {...marker} post={post} />}
      {mrlGym && <MrlGymMarker {...marker} mapObjectId={id} mrlGym={mrlGym} me={me} />}
      {mrlPowerspot && <MrlPowerspotMarker {...marker} powerspot={mrlPowerspot} />}
      {mrlNimbraSocial && <MrlPlaygroundMarker {...marker} playground={mrlNimbraSocial} />}
      {mrlRoute && <MrlRouteMarker {...marker} mrlRoute={mrlRoute} />}
      {club && <ClubMarker {...marker} club={club} />}
      {event && <EventMarker {...marker} event={event} />}
      {webAR && <ARDropMarker {...marker} webAR={webAR} />}
      {generic && <GenericMarker {...marker} generic={generic} />}
      {park && <ParkMarker {...marker} park={park} />}
    </>
  )
})

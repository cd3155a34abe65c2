import { graphql } from 'react-relay'
import type { NearbyDrawer_mapObjects$key } from '@/__generated__/NearbyDrawer_mapObjects.graphql'
import type { NearbyDrawer_me$key } from '@/__generated__/NearbyDrawer_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { NearbyDrawerTab } from './NearbyDrawerTab'

interface Props {
  isOpen: boolean
  onClose: () => void
  tab: NearbyDrawerTab
  onTabChange: (tab: NearbyDrawerTab) => void
  /** What the map shows. */
  mapObjects: NearbyDrawer_mapObjects$key
  me: NearbyDrawer_me$key
  isDataLoading: boolean
  /** The channel has routes. */
  isRoutesEnabled: boolean
  selectMapObject: (id: string, mapObjectType: string) => void
}

/** A sheet over the map with what goes on in the part of the world that it shows. */
export function NearbyDrawer(props: Props) {
  useFragmentData(
    graphql`
      fragment NearbyDrawer_mapObjects on MapObject @relay(plural: true) {
        id
        mapObjectType
        ...MrlGymInfoCard_mapObject
        ...MrlRouteInfoCard_mapObject
      }
    `,
    props.mapObjects,
  )
  useFragmentData(
    graphql`
      fragment NearbyDrawer_me on User {
        ...MrlGymInfoCard_me
      }
    `,
    props.me,
  )
  return null
}

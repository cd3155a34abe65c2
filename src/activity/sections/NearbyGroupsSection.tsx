import { graphql } from 'react-relay'
import type { NearbyGroupsSection_mapObjects$key } from '@/__generated__/NearbyGroupsSection_mapObjects.graphql'
import type { NearbyGroupsSection_officialClub$key } from '@/__generated__/NearbyGroupsSection_officialClub.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  /** Those with a club. */
  mapObjects: NearbyGroupsSection_mapObjects$key
  /** Of the channel's game. */
  officialClub: NearbyGroupsSection_officialClub$key | null
}

/** The groups around the person. Where there are none, it invites to create one. */
export function NearbyGroupsSection(props: Props) {
  useFragmentData(
    graphql`
      fragment NearbyGroupsSection_mapObjects on MapObject @relay(plural: true) {
        id
      }
    `,
    props.mapObjects,
  )
  useFragmentData(
    graphql`
      fragment NearbyGroupsSection_officialClub on Club {
        id
      }
    `,
    props.officialClub,
  )
  return null
}

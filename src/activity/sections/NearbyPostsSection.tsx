import { graphql } from 'react-relay'
import type { NearbyPostsSection_mapObjects$key } from '@/__generated__/NearbyPostsSection_mapObjects.graphql'
import type { NearbyPostsSection_me$key } from '@/__generated__/NearbyPostsSection_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  me: NearbyPostsSection_me$key
  /** Those with a post that the person wants to see; one at least. */
  mapObjects: NearbyPostsSection_mapObjects$key
  /** On whose map a post's place shows. */
  realityChannelId: string
}

/** What people have photographed around the person. */
export function NearbyPostsSection(props: Props) {
  useFragmentData(
    graphql`
      fragment NearbyPostsSection_mapObjects on MapObject @relay(plural: true) {
        id
      }
    `,
    props.mapObjects,
  )
  useFragmentData(
    graphql`
      fragment NearbyPostsSection_me on User {
        id
      }
    `,
    props.me,
  )
  return null
}

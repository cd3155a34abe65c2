import { useEffect, useEffectEvent } from 'react'
import { graphql } from 'react-relay'
import type { DefaultActivityCenterForRC_mapObjects$key } from '@/__generated__/DefaultActivityCenterForRC_mapObjects.graphql'
import type { DefaultActivityCenterForRC_me$key } from '@/__generated__/DefaultActivityCenterForRC_me.graphql'
import type { DefaultActivityCenterForRC_officialClub$key } from '@/__generated__/DefaultActivityCenterForRC_officialClub.graphql'
import type { DefaultActivityCenterForRC_realityChannel$key } from '@/__generated__/DefaultActivityCenterForRC_realityChannel.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useIsPostShown } from '@/posts/hiding/useIsPostShown'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { NearbyGroupsSection } from './NearbyGroupsSection'
import { NearbyPostsSection } from './NearbyPostsSection'

interface Props {
  me: DefaultActivityCenterForRC_me$key
  /** Without the official club. */
  mapObjects: DefaultActivityCenterForRC_mapObjects$key
  /** The official club of the channel's game. */
  officialClub: DefaultActivityCenterForRC_officialClub$key | null
  realityChannel: DefaultActivityCenterForRC_realityChannel$key
  /** How many meetups the section above has, for analytics. */
  numOfHappeningSoon: number
}

/** The last sections of the list: the posts and groups near the person. */
export function DefaultActivityCenterForRC({ numOfHappeningSoon, ...props }: Props) {
  const mapObjects = useFragmentData(
    graphql`
      fragment DefaultActivityCenterForRC_mapObjects on MapObject @relay(plural: true) {
        id
        post {
          author {
            id
          }
        }
        club {
          id
        }
        ...NearbyPostsSection_mapObjects
        ...NearbyGroupsSection_mapObjects
      }
    `,
    props.mapObjects,
  )
  const officialClub = useFragmentData(
    graphql`
      fragment DefaultActivityCenterForRC_officialClub on Club {
        ...NearbyGroupsSection_officialClub
      }
    `,
    props.officialClub,
  )
  const me = useFragmentData(
    graphql`
      fragment DefaultActivityCenterForRC_me on User {
        ...NearbyPostsSection_me
      }
    `,
    props.me,
  )
  const { id, name } = useFragmentData(
    graphql`
      fragment DefaultActivityCenterForRC_realityChannel on RealityChannel {
        id
        name
      }
    `,
    props.realityChannel,
  )
  const { trackClientAction } = useAnalytics()
  const isPostShown = useIsPostShown()

  const posts = mapObjects.filter((mapObject) => mapObject.post && isPostShown(mapObject))
  const clubs = mapObjects.filter(({ club }) => club)

  const tellWhatIsHere = useEffectEvent(() => {
    const numOfNearbyGroups = clubs.length + (officialClub ? 1 : 0)
    void trackClientAction('ActivityCenterView', {
      realityChannelGame: name,
      numOfNearbyPosts: posts.length,
      numOfHappeningSoon,
      numOfNearbyGroups,
      totalNumOfActivities: posts.length + numOfHappeningSoon + numOfNearbyGroups,
    })
  })
  useEffect(() => tellWhatIsHere(), [])

  return (
    <>
      {posts.length > 0 && (
        <UIErrorBoundarySilent>
          <NearbyPostsSection me={me} mapObjects={posts} realityChannelId={id} />
        </UIErrorBoundarySilent>
      )}
      <UIErrorBoundarySilent>
        <NearbyGroupsSection mapObjects={clubs} officialClub={officialClub ?? null} />
      </UIErrorBoundarySilent>
    </>
  )
}

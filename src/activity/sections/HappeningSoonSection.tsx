import { graphql } from 'react-relay'
import type { HappeningSoonSection_activeQuillmarLiveEvents$key } from '@/__generated__/HappeningSoonSection_activeQuillmarLiveEvents.graphql'
import type { HappeningSoonSection_mapObjects$key } from '@/__generated__/HappeningSoonSection_mapObjects.graphql'
import type { HappeningSoonSection_me$key } from '@/__generated__/HappeningSoonSection_me.graphql'
import type { HappeningSoonSection_upcomingCommunityEvents$key } from '@/__generated__/HappeningSoonSection_upcomingCommunityEvents.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  me: HappeningSoonSection_me$key
  mapObjects: HappeningSoonSection_mapObjects$key
  /** What the game holds. Only Morletta's own channel tells of it. */
  activeQuillmarLiveEvents: HappeningSoonSection_activeQuillmarLiveEvents$key
  upcomingCommunityEvents: HappeningSoonSection_upcomingCommunityEvents$key
}

/** The meetups around the person, the earliest first. */
export function HappeningSoonSection(props: Props) {
  useFragmentData(
    graphql`
      fragment HappeningSoonSection_mapObjects on MapObject @relay(plural: true) {
        event {
          id
          eventTime
        }
      }
    `,
    props.mapObjects,
  )
  useFragmentData(
    graphql`
      fragment HappeningSoonSection_me on User {
        id
      }
    `,
    props.me,
  )
  useFragmentData(
    graphql`
      fragment HappeningSoonSection_activeQuillmarLiveEvents on QuillmarLiveEvent @relay(plural: true) {
        id
      }
    `,
    props.activeQuillmarLiveEvents,
  )
  useFragmentData(
    graphql`
      fragment HappeningSoonSection_upcomingCommunityEvents on Event @relay(plural: true) {
        id
        quillmarLiveEventId
      }
    `,
    props.upcomingCommunityEvents,
  )
  return null
}

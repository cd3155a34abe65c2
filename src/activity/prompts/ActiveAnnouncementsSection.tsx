import { graphql } from 'react-relay'
import type { ActiveAnnouncementsSection_announcements$key } from '@/__generated__/ActiveAnnouncementsSection_announcements.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  announcements: ActiveAnnouncementsSection_announcements$key
}

/** What the channel has to say, and what the app would like to be allowed. */
export function ActiveAnnouncementsSection(props: Props) {
  useFragmentData(
    graphql`
      fragment ActiveAnnouncementsSection_announcements on RealityChannelSourceAnnouncement
      @relay(plural: true) {
        id
      }
    `,
    props.announcements,
  )
  return null
}

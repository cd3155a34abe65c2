import { graphql } from 'react-relay'
import { LazyLiveShare } from './LazyLiveShare'

/** The card of a location that is shared with a group. */
export default function LocationShareCard({ shareSessionId }: { shareSessionId: string }) {
  return (
    <LazyLiveShare
      shareSessionId={shareSessionId}
      query={graphql`
        query MessageListItemLocationShare_Query($shareSessionId: ID!) {
          locationSharingSession(id: $shareSessionId) {
            ...LiveShare_session
          }
        }
      `}
      refreshQuery={graphql`
        query LocationShareCard_Query($shareSessionId: ID!) {
          locationSharingSession(id: $shareSessionId) {
            ...LiveShare_session
          }
        }
      `}
    />
  )
}

import { graphql } from 'react-relay'
import { LazyLiveShare } from './LazyLiveShare'

/** The card of a location that is shared with a conversation. */
export default function LocationDMShareCard({ shareSessionId }: { shareSessionId: string }) {
  return (
    <LazyLiveShare
      shareSessionId={shareSessionId}
      query={graphql`
        query MessageListItemDMLocationShare_Query($shareSessionId: ID!) {
          locationSharingSession(id: $shareSessionId) {
            ...LiveShare_session
          }
        }
      `}
      refreshQuery={graphql`
        query LocationDMShareCard_Query($shareSessionId: ID!) {
          locationSharingSession(id: $shareSessionId) {
            ...LiveShare_session
          }
        }
      `}
    />
  )
}

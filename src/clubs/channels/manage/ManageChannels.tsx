import { graphql } from 'react-relay'
import type { ManageChannelsQuery } from '@/__generated__/ManageChannelsQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import type { ClubPaneProps } from '../../settings/ClubPaneProps'
import { ChannelOrder } from './ChannelOrder'

/** Where people create, delete and reorder the text channels of a club. */
export default function ManageChannels({ clubId }: ClubPaneProps) {
  return (
    <QueryView<ManageChannelsQuery>
      query={graphql`
        query ManageChannelsQuery($clubId: ID!) {
          club(id: $clubId) {
            topicId
          }
          clubChannels(clubId: $clubId) {
            id
            name
            type
          }
        }
      `}
      variables={{ clubId }}
      force
    >
      {({ club, clubChannels }) => (
        <ChannelOrder clubId={clubId} topicId={club?.topicId} channels={clubChannels} />
      )}
    </QueryView>
  )
}

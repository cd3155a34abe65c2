import { graphql } from 'react-relay'
import type { EventMembersConnectionLoaderQuery } from '@/__generated__/EventMembersConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { type AttendeeListProps, AttendeeSections, getAttendeeVariables } from './AttendeeSections'

/** The list of everybody who is going. */
export const EventMembersConnectionLoader = (list: AttendeeListProps) => (
  <QueryView<EventMembersConnectionLoaderQuery>
    query={graphql`
      query EventMembersConnectionLoaderQuery(
        $first: Int!
        $after: String
        $eventId: ID!
        $filterByName: String
        $clubId: ID!
        $hasClubId: Boolean!
      ) {
        event(id: $eventId) {
          # What the tabs count.
          going: members {
            totalCount
          }
          checkedInMembersCount
          members(first: $first, after: $after, filterByName: $filterByName)
            @connection(key: "EventMembersConnectionLoader_members", filters: ["filterByName"]) {
            edges {
              node {
                id
                ...AttendeeRow_user @arguments(clubId: $clubId, hasClubId: $hasClubId)
              }
            }
          }
        }
      }
    `}
    variables={getAttendeeVariables(list)}
  >
    {({ event }) => <AttendeeSections {...list} connection={event?.members} emptyText="NO_USERS_ATTENDING" />}
  </QueryView>
)

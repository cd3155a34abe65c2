import { graphql } from 'react-relay'
import type { EventCheckedInMembersConnectionLoaderQuery } from '@/__generated__/EventCheckedInMembersConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { type AttendeeListProps, AttendeeSections, getAttendeeVariables } from './AttendeeSections'

/** The list of everybody who has checked in. */
export const EventCheckedInMembersConnectionLoader = (list: AttendeeListProps) => (
  <QueryView<EventCheckedInMembersConnectionLoaderQuery>
    query={graphql`
      query EventCheckedInMembersConnectionLoaderQuery(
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
          checkedInMembers(first: $first, after: $after, filterByName: $filterByName)
            @connection(key: "EventCheckedInMembersConnectionLoader_checkedInMembers", filters: ["filterByName"]) {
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
    {({ event }) => (
      <AttendeeSections {...list} connection={event?.checkedInMembers} emptyText="NO_USERS_CHECKED_IN" />
    )}
  </QueryView>
)

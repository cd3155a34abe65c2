import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { EventDetails_refetch_Query } from '@/__generated__/EventDetails_refetch_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Reloads who is going, for everything that shows the meetup. After a failure, the old data stays. */
export function refetchAttendance(environment: Environment, eventId: string): void {
  fetchData<EventDetails_refetch_Query>(
    environment,
    graphql`
      query EventDetails_refetch_Query($eventId: ID!) {
        event(id: $eventId) {
          members {
            totalCount
            edges {
              node {
                id
                displayName
                avatarUrl
              }
            }
          }
          checkedInMembers {
            totalCount
          }
          id
        }
      }
    `,
    { eventId },
  ).then(
    () => console.info('EventDetails refetched data!'),
    () => {},
  )
}

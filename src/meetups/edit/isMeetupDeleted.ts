import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isMeetupDeleted_Query } from '@/__generated__/isMeetupDeleted_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { isNotFound } from '@/core/graphql/isNotFound'

/** Asks the backend. Without an answer, the meetup counts as still there. */
export const isMeetupDeleted = (environment: Environment, eventId: string): Promise<boolean> =>
  fetchData<isMeetupDeleted_Query>(
    environment,
    graphql`
      query isMeetupDeleted_Query($eventId: ID!) {
        event(id: $eventId) {
          id
        }
      }
    `,
    { eventId },
  ).then(({ event }) => !event, isNotFound)

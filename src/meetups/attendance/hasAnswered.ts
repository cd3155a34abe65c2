import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { hasAnswered_Query } from '@/__generated__/hasAnswered_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/**
 * After an answer to a meetup has failed: whether the backend has it all the same, since only its response was lost. Then
 * the screen shows what that would have brought. Rejects when the backend can't be asked.
 */
export async function hasAnswered(
  environment: Environment,
  eventId: string,
  isAnswer: (rsvpStatus: string | null | undefined) => boolean,
): Promise<boolean> {
  const { event } = await fetchData<hasAnswered_Query>(
    environment,
    graphql`
        query hasAnswered_Query($eventId: ID!) {
          me {
            futureAndOngoingRsvpedMeetups {
              id
              ...MeetupSection_events
            }
          }
          event(id: $eventId) {
            rsvpStatus
            ...EventCard_event
          }
        }
      `,
    { eventId },
  )
  return Boolean(event) && isAnswer(event!.rsvpStatus)
}

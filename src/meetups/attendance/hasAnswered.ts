import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { hasAnswered_Query } from '@/__generated__/hasAnswered_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/**
 * Call this when an answer to a meetup has failed. Asks whether the backend has it all the same, as only the response
 * may have been lost. This also updates the screen as the response would have done. Rejects if the backend can't be
 * asked.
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

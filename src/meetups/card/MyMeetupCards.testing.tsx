import { graphql } from 'react-relay'
import type { MyMeetupCards_Query } from '@/__generated__/MyMeetupCards_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import EventCard from './EventCard'
import EventDetailsProvider from './EventDetailsProvider'

/** The cards of the person's own meetups, for tests of what opens from a card. */
export const MyMeetupCards = () => (
  <EventDetailsProvider>
    <QueryView<MyMeetupCards_Query>
      query={graphql`
        query MyMeetupCards_Query {
          me {
            futureAndOngoingRsvpedMeetups {
              id
              ...EventCard_event
            }
            ...EventCard_me
          }
        }
      `}
      variables={{}}
    >
      {({ me }) =>
        me?.futureAndOngoingRsvpedMeetups?.map((meetup) => (
          <EventCard key={meetup.id} event={meetup} me={me} entryData={{ entryPoint: 'MyMeetupsInAC' }} />
        ))
      }
    </QueryView>
  </EventDetailsProvider>
)

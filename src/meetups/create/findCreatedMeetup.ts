import { graphql } from 'react-relay'
import type { Environment, RecordSourceSelectorProxy } from 'relay-runtime'
import type { findCreatedMeetup_Query } from '@/__generated__/findCreatedMeetup_Query.graphql'
import { getActiveFeedId } from '@/clubs/feed/getActiveFeedId'
import { prependNode } from '@/core/graphql/connectionNodes'
import { fetchData } from '@/core/graphql/fetchData'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import type { NewMeetup } from './createMeetup'

/**
 * Finds the meetup that one of these tries has created although its response was lost, and adds it to the lists as the
 * response would have done. A meetup can't change its group, so only those of the group `clubId` count.
 */
export async function findCreatedMeetup(
  environment: Environment,
  tries: readonly NewMeetup[],
  clubId: string | undefined,
) {
  const { me } = await fetchData<findCreatedMeetup_Query>(
    environment,
    graphql`
      query findCreatedMeetup_Query($clubId: ID!, $hasClubId: Boolean!) {
        me {
          id
          futureAndOngoingRsvpedMeetups {
            id
            name
            location
            eventTime
            eventEndTime
            game
            club {
              id
            }
            creator {
              id
            }
            ...MeetupSection_events
            ...ClubActivityFeedActiveConnectionLoader_event
              @arguments(clubId: $clubId)
              @include(if: $hasClubId)
              @alias(as: "row")
          }
        }
      }
    `,
    { clubId: clubId ?? '', hasClubId: clubId !== undefined },
  )
  const meetup = me?.futureAndOngoingRsvpedMeetups?.find(
    ({ name, eventTime, club, creator }) =>
      creator.id === me.id &&
      club?.id === clubId &&
      tries.some(
        ({ draft }) =>
          draft.name === name && parseTimestampMs(draft.dateTime) === parseTimestampMs(eventTime),
      ),
  )
  if (!meetup) return
  // Other lists may show it, too. Relay's types only know this function in updaters of mutations.
  environment.commitUpdate((store) => (store as RecordSourceSelectorProxy).invalidateStore())
  prependNode(environment, getActiveFeedId(clubId ?? ''), meetup.id, 'StoryEdge')
  return meetup
}

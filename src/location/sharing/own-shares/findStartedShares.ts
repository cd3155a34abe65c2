import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { findStartedShares_Query } from '@/__generated__/findStartedShares_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import type { ShareRequest } from './UnconfirmedShareStore'

/**
 * Asks which of the person's shares are running where they have tried to start one. Two attempts may have started two.
 */
export async function findStartedShares(
  environment: Environment,
  { userId, channelId = '', eventId = '' }: ShareRequest,
) {
  const { channel, event } = await fetchData<findStartedShares_Query>(
    environment,
    graphql`
      query findStartedShares_Query($channelId: ID!, $eventId: ID!, $isMeetup: Boolean!) {
        channel(id: $channelId) @skip(if: $isMeetup) {
          activeLocationSharingSessions {
            id
            expiresAt
            user {
              id
            }
          }
          ...DMLocationShareButton_channel
        }
        event(id: $eventId) @include(if: $isMeetup) {
          hostLocationSharingSession {
            id
            expiresAt
            isStopped
          }
          ...EventRendererProvider_event
        }
      }
    `,
    { channelId, eventId, isMeetup: eventId !== '' },
  )
  const ofHost = event?.hostLocationSharingSession
  const ofMembers = channel?.activeLocationSharingSessions ?? []
  const running = ofHost && !ofHost.isStopped ? [ofHost] : ofMembers.filter(({ user }) => user.id === userId)
  return running.map(({ id, expiresAt }) => ({ id, begunAt: parseTimestampMs(expiresAt) - TimeMs.HOUR }))
}

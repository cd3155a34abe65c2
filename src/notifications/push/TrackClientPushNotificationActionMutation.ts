import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { TrackClientPushNotificationActionMutation as Mutation } from '@/__generated__/TrackClientPushNotificationActionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Tells the backend that the person has opened a notification. */
export const TrackClientPushNotificationActionMutation = {
  commit: (environment: Environment, notificationType: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation TrackClientPushNotificationActionMutation(
          $input: TrackClientPushNotificationActionInput!
        ) {
          trackClientPushNotificationAction(input: $input) {
            success
          }
        }
      `,
      variables: { input: { notificationType, jsonPayload: '{}' } },
      disableMutationInvalidation: true,
    }),
}

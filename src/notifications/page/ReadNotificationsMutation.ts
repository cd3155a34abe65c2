import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReadNotificationsMutation as Mutation } from '@/__generated__/ReadNotificationsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Marks all of the person's notifications as read. */
export const ReadNotificationsMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReadNotificationsMutation($input: ReadNotificationsInput!) {
          readUserNotifications(input: $input) {
            success
            me {
              id
              hasUnreadNotifications
            }
          }
        }
      `,
      variables: { input },
      mustSucceed: true,
    }),
}

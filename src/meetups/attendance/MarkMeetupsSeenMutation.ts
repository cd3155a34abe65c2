import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { MarkMeetupsSeenMutation as Mutation } from '@/__generated__/MarkMeetupsSeenMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const MarkMeetupsSeenMutation = {
  commit: (environment: Environment, input: { meetupIds: string[] }) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation MarkMeetupsSeenMutation($input: MarkMeetupsSeenInput!) {
          markMeetupsSeen(input: $input) {
            success
          }
        }
      `,
      variables: { input },
      updater(store) {
        for (const id of input.meetupIds) store.get(id)?.setValue(true, 'seen')
      },
    }),
}

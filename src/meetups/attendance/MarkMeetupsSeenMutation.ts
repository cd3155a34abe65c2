import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { MarkMeetupsSeenMutation as Mutation } from '@/__generated__/MarkMeetupsSeenMutation.graphql'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { mutate } from '@/core/graphql/mutate'

export const MarkMeetupsSeenMutation = {
  async commit(environment: Environment, input: { meetupIds: string[] }) {
    await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation MarkMeetupsSeenMutation($input: MarkMeetupsSeenInput!) {
          markMeetupsSeen(input: $input) {
            success
          }
        }
      `,
      variables: { input },
      disableMutationInvalidation: true,
    })
    // People often leave a list for a page that is still loading. It doesn't have to load again for this one field.
    commitPush(environment, ['seen'], (store) => {
      for (const id of input.meetupIds) store.get(id)?.setValue(true, 'seen')
    })
  },
}

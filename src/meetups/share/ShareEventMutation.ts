import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ShareEventMutation as Mutation } from '@/__generated__/ShareEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ShareEventMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ShareEventMutation($input: ShareEventInput!) {
          shareEvent(input: $input) {
            channelIds
          }
        }
      `,
      variables: { input },
    }),
}

import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ProcessStagingImageMutation as Mutation } from '@/__generated__/ProcessStagingImageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ProcessStagingImageMutation = {
  /** Gets a photo ready that a game has sent ahead. */
  commit: (environment: Environment, photoId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ProcessStagingImageMutation($input: ProcessStagingImageInput!) {
          processStagingImage(input: $input) {
            imageRecord {
              photoId
              transientUrl
              expiresAt
              permanentUrl
            }
          }
        }
      `,
      variables: { input: { photoId } },
    }),
}

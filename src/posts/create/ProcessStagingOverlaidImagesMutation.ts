import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ProcessStagingOverlaidImagesMutation as Mutation } from '@/__generated__/ProcessStagingOverlaidImagesMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ProcessStagingOverlaidImagesMutation = {
  /** Prepares the picture that a game has drawn over this photo. */
  commit: (environment: Environment, photoId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ProcessStagingOverlaidImagesMutation($input: ProcessStagingOverlaidImagesInput!) {
          processStagingOverlaidImages(input: $input) {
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

import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ProcessStagingImageMutation as Mutation } from '@/__generated__/ProcessStagingImageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ProcessStagingImageMutation = {
  /** Prepares a photo that a game has uploaded beforehand. */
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

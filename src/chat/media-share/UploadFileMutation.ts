import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UploadFileMutation as Mutation } from '@/__generated__/UploadFileMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'

export const UploadFileMutation = {
  /** Uploads a picture that will be sent to a conversation. */
  commit: (environment: Environment, file: File) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UploadFileMutation($input: UploadFileInput!) {
          uploadFile(input: $input) {
            imageRecord {
              photoId
              permanentUrl
            }
          }
        }
      `,
      variables: { input: { uploadType: 'chat_image', file: null } },
      uploadables: buildSingleUploadable(file, 'input.file'),
      disableMutationInvalidation: true,
    }),
}

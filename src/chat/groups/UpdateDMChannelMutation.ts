import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateDMChannelMutation as Mutation,
  UpdateDMChannelInput,
} from '@/__generated__/UpdateDMChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'

export const UpdateDMChannelMutation = {
  /** Renames a group conversation or changes its photo. Rejects with the whole error, for its code. */
  commit: (
    environment: Environment,
    input: Omit<UpdateDMChannelInput, 'avatarFile'>,
    avatarFile: File | null,
  ) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateDMChannelMutation($input: UpdateDMChannelInput!) {
          updateDMChannel(input: $input) {
            channel {
              id
              name
              photoId
              avatarUrl
            }
          }
        }
      `,
      variables: { input: { ...input, avatarFile: null } },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      rejectWith: 'error',
    }),
}

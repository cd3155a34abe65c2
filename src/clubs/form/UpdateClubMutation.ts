import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateClubMutation as Mutation } from '@/__generated__/UpdateClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'

type Input = Omit<Mutation['variables']['input'], 'avatarFile'>

export const UpdateClubMutation = {
  /** Rejects with the whole error, whose codes say which contents were refused. */
  commit: (environment: Environment, input: Input, avatarFile: File | null) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateClubMutation($input: UpdateClubInput!) {
          updateClub(input: $input) {
            club {
              id
              photoId
              ...ClubSettings_club
              ...ClubHeader_club
            }
          }
        }
      `,
      variables: { input: { ...input, avatarFile: null } },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      rejectWith: 'error',
    }),
}

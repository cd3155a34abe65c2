import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateClubMutation as Mutation } from '@/__generated__/CreateClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'
import { getMyClubsId } from '../current/getMyClubsId'

type Input = Omit<Mutation['variables']['input'], 'avatarFile'>

export const CreateClubMutation = {
  /** Rejects with the whole error, whose codes say which contents were refused. */
  commit: (environment: Environment, input: Input, avatarFile: File | null, userId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateClubMutation($input: CreateClubInput!, $connections: [ID!]!) {
          createClub(input: $input) {
            club @appendNode(connections: $connections, edgeTypeName: "ClubEdge") {
              id
              amIMember
              ...ClubListForLayoutV2_clubs
              ...ClubSettings_club
            }
          }
        }
      `,
      variables: { input: { ...input, avatarFile: null }, connections: [getMyClubsId(userId)] },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      rejectWith: 'error',
    }),
}

import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinClubMutation as Mutation } from '@/__generated__/JoinClubMutation.graphql'
import { appendNode } from '@/core/graphql/connectionNodes'
import { mutate } from '@/core/graphql/mutate'
import { getMyClubsId } from '../current/getMyClubsId'

export const JoinClubMutation = {
  /** Rejects with a message that can be shown to the person. */
  async commit(environment: Environment, input: { clubId: string }) {
    const { me, club } = (await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation JoinClubMutation($input: JoinClubInput!) {
          joinClub(input: $input) {
            me {
              id
            }
            club {
              id
              amIMember
              myPermissions
              ...ClubCard_club
              ...ClubListForLayoutV2_clubs
              ...MyGroupsSection_clubs
            }
          }
        }
      `,
      variables: { input },
    }))!
    appendNode(environment, getMyClubsId(me.id), club.id, 'ClubEdge')
  },
}

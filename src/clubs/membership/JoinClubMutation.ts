import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinClubMutation as Mutation } from '@/__generated__/JoinClubMutation.graphql'
import { appendNode } from '@/core/graphql/connectionNodes'
import { findMyId } from '@/core/graphql/findMyId'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { getMyClubsId } from '../current/getMyClubsId'
import { isClubMember } from './isClubMember'

export const JoinClubMutation = {
  /** Rejects with a message that can be shown to the person. */
  async commit(environment: Environment, input: { clubId: string }) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation JoinClubMutation($input: JoinClubInput!) {
          joinClub(input: $input) {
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
    })
    await verifyOnFailure(environment, answer, () => isClubMember(environment, input.clubId))
    const myId = findMyId(environment)
    if (myId) appendNode(environment, getMyClubsId(myId), input.clubId, 'ClubEdge')
  },
}

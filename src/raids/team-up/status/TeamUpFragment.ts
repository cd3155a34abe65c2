import { graphql } from 'react-relay'
import type {
  TeamUpFragment_MrlRaidLobbyStatus$data,
  TeamUpFragment_MrlRaidLobbyStatus$key,
} from '@/__generated__/TeamUpFragment_MrlRaidLobbyStatus.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

const TEAM_UP_STATUS = graphql`
  fragment TeamUpFragment_MrlRaidLobbyStatus on MrlRaidLobbyStatus {
    queueing
    queueingSince
    lobby {
      id
      lobbyStatus
      statusTimestamp
      members {
        id
        userId
        hostStatus
        accepted
        ...RaidMembers_mrlRaidLobbyMember
      }
      mapObject {
        id
        mrlGym {
          location {
            latitude
            longitude
          }
          ...BaseRaidCardView_mrlGym
          ...BaseRaidCardWithInfoView_mrlGym
        }
      }
    }
  }
`

export type TeamUpStatus = Omit<TeamUpFragment_MrlRaidLobbyStatus$data, ' $fragmentType'>

const NOTHING: TeamUpStatus = { queueing: false, queueingSince: null, lobby: null }

/**
 * The person's status in team-up, with everything that its screens draw. The response to every change of it contains
 * this fragment.
 */
export const useTeamUpStatus = (
  status: TeamUpFragment_MrlRaidLobbyStatus$key | null | undefined,
): TeamUpStatus => useFragmentData(TEAM_UP_STATUS, status) ?? NOTHING

export type TeamUpLobby = NonNullable<TeamUpStatus['lobby']>

export const findMember = (lobby: Pick<TeamUpLobby, 'members'> | null | undefined, userId: string) =>
  lobby?.members.find((member) => member.userId === userId)

export const findHost = <Member extends { readonly hostStatus: string }>(
  lobby: { readonly members: readonly Member[] } | null | undefined,
) => lobby?.members.find(({ hostStatus }) => hostStatus === 'HOST')

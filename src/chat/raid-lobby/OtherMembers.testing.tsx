import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { HostInstructionDialog_mrlRaidLobbyMember$key } from '@/__generated__/HostInstructionDialog_mrlRaidLobbyMember.graphql'
import type { OtherMembers_Query } from '@/__generated__/OtherMembers_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'

interface Props {
  children: (members: HostInstructionDialog_mrlRaidLobbyMember$key) => ReactNode
}

/** The people with whom the signed-in person is playing a raid. */
export const OtherMembers = ({ children }: Props) => (
  <QueryView<OtherMembers_Query>
    query={graphql`
      query OtherMembers_Query {
        me {
          id
          mrlRaidLobbyStatus {
            lobby {
              id
              members {
                id
                userId
                ...HostInstructionDialog_mrlRaidLobbyMember
              }
            }
          }
        }
      }
    `}
    variables={{}}
  >
    {({ me }) =>
      children(me?.mrlRaidLobbyStatus?.lobby?.members.filter(({ userId }) => userId !== me.id) ?? [])
    }
  </QueryView>
)

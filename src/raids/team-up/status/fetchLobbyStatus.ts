import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchLobbyStatus_Query } from '@/__generated__/fetchLobbyStatus_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks for the person's status in team-up. */
export async function fetchLobbyStatus(environment: Environment) {
  const { me } = await fetchData<fetchLobbyStatus_Query>(
    environment,
    graphql`
      query fetchLobbyStatus_Query {
        me {
          id
          mrlRaidLobbyStatus {
            queueing
            lobby {
              id
              members {
                id
                userId
                hostStatus
                accepted
              }
            }
            ...TeamUpFragment_MrlRaidLobbyStatus
          }
        }
      }
    `,
    {},
  )
  const { queueing = false, lobby } = me?.mrlRaidLobbyStatus ?? {}
  return { queueing, lobby, member: lobby?.members.find(({ userId }) => userId === me?.id) }
}

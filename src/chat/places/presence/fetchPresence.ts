import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchPresence_Query } from '@/__generated__/fetchPresence_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks in whose chat the person is now: that of a map object, or of the lobby of a raid. */
export async function fetchPresence(environment: Environment): Promise<string | undefined> {
  const { me } = await fetchData<fetchPresence_Query>(
    environment,
    graphql`
      query fetchPresence_Query {
        me {
          id
          currentEphemeralChat {
            id
            entityId
          }
        }
      }
    `,
    {},
  )
  return me?.currentEphemeralChat?.entityId
}

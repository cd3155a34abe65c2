import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchPresence_Query } from '@/__generated__/fetchPresence_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks whose chat the person is in now: that of a map object, or of a raid's lobby. */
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

import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { confirmPresence_Query } from '@/__generated__/confirmPresence_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/**
 * Passes on the answer to joining or leaving. Rejects only if that has not come about, and not when nothing but the answer
 * was lost. `isDone` gets where the person is now: a map object, or the lobby of a raid.
 */
export const confirmPresence = <Payload>(
  environment: Environment,
  answer: Promise<Payload>,
  isDone: (entityId: string | undefined) => boolean,
): Promise<Payload | undefined> =>
  answer.catch(async (failure) => {
    const { me } = await fetchData<confirmPresence_Query>(
      environment,
      graphql`
        query confirmPresence_Query {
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
    ).catch(() => Promise.reject(failure))
    if (!isDone(me?.currentEphemeralChat?.entityId)) throw failure
    return undefined
  })

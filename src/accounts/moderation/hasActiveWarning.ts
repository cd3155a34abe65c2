import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { GlobalMessageHandlers_Query } from '@/__generated__/GlobalMessageHandlers_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

export async function hasActiveWarning(environment: Environment): Promise<boolean> {
  const { me } = await fetchData<GlobalMessageHandlers_Query>(
    environment,
    graphql`
      query GlobalMessageHandlers_Query {
        me {
          punishmentStatus {
            hasActiveWarning
          }
          # The notice of a warning may be on screen, and gets fresh data.
          ...AccountViolationsView_me
        }
      }
    `,
    {},
  )
  return me?.punishmentStatus?.hasActiveWarning ?? false
}

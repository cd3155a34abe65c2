import { createContext, type PropsWithChildren, useCallback, useContext, useState } from 'react'
import { RelayEnvironmentProvider } from 'react-relay'
import { createGraphQLEnvironment, endEnvironment } from './createGraphQLEnvironment'

const RenewEnvironmentContext = createContext(() => createGraphQLEnvironment('graphql'))

interface Props extends PropsWithChildren {
  /** "public" for pages that need no session. */
  endpoint?: 'graphql' | 'public'
}

/** Holds the GraphQL environment of the current session. Everything below gets it from `useRelayEnvironment`. */
export function GraphQLEnvironmentProvider({ endpoint = 'graphql', children }: Props) {
  const [environment, setEnvironment] = useState(() => createGraphQLEnvironment(endpoint))
  const renew = useCallback(() => {
    endEnvironment(environment)
    const next = createGraphQLEnvironment(endpoint)
    setEnvironment(next)
    return next
  }, [environment, endpoint])
  return (
    <RenewEnvironmentContext value={renew}>
      <RelayEnvironmentProvider environment={environment}>{children}</RelayEnvironmentProvider>
    </RenewEnvironmentContext>
  )
}

/**
 * Returns a function that replaces the environment with a new one, and returns that. Nothing that the old one holds or
 * still waits for can reach the next person. Mounted pages then send their queries again, so the tokens of a session
 * that is over have to be gone by then.
 */
export const useRenewEnvironment = () => useContext(RenewEnvironmentContext)

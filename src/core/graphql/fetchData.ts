import { type Environment, fetchQuery, type GraphQLTaggedNode, type OperationType } from 'relay-runtime'
import { hasEnded } from './createGraphQLEnvironment'
import type { OperationMetadata } from './fetchGraphQL'

interface Options {
  /** With `false`, the response cache may answer. */
  force?: boolean
  /** Cancels the request. */
  signal?: AbortSignal
}

/** Nothing is asked in the name of whoever has signed in since, and they get no answer that was for somebody else. */
const refuseEnded = (environment: Environment): void => {
  if (hasEnded(environment)) throw new DOMException('The session has ended', 'AbortError')
}

/**
 * Sends a query once and resolves with its data. Whatever shows the same records shows them as they are now. Rejects
 * when there are no data: a caller who can do without them says so.
 */
export async function fetchData<Query extends OperationType>(
  environment: Environment,
  query: GraphQLTaggedNode,
  variables: Query['variables'],
  { force = true, signal }: Options = {},
): Promise<Query['response']> {
  refuseEnded(environment)
  const metadata = { httpOptions: signal && { signal } } satisfies OperationMetadata
  const data = await fetchQuery<Query>(environment, query, variables, {
    networkCacheConfig: { force, metadata },
  }).toPromise()
  refuseEnded(environment)
  return data!
}

import {
  createOperationDescriptor,
  type Environment,
  fetchQuery,
  type GraphQLTaggedNode,
  getRequest,
  type OperationType,
} from 'relay-runtime'
import { hasEnded } from './createGraphQLEnvironment'
import type { OperationMetadata } from './fetchGraphQL'

interface Options {
  /** With `false`, the response cache may answer. */
  force?: boolean
  /** Cancels the request. */
  signal?: AbortSignal
  /** Sends the query even if the same one is on its way, since its answer may lack the latest changes. */
  asksAgain?: boolean
}

/** After a logout, a request would be sent in the name of the next person, who would also see late responses. */
const refuseEnded = (environment: Environment): void => {
  if (hasEnded(environment)) throw new DOMException('The session has ended', 'AbortError')
}

/**
 * Sends a query once and resolves to its data. Components that show the same records are updated. Rejects if there is
 * no data: callers that can do without it have to catch that.
 */
export async function fetchData<Query extends OperationType>(
  environment: Environment,
  query: GraphQLTaggedNode,
  variables: Query['variables'],
  { force = true, signal, asksAgain = false }: Options = {},
): Promise<Query['response']> {
  refuseEnded(environment)
  const metadata = { httpOptions: signal && { signal } } satisfies OperationMetadata
  const networkCacheConfig = { force, metadata }
  const send = async () => {
    const operation = createOperationDescriptor(getRequest(query), variables, networkCacheConfig)
    await environment.execute({ operation }).toPromise()
    return environment.lookup(operation.fragment).data as Query['response']
  }
  // While a query is on its way, Relay gives its answer to all who send the same. A cancelled one has none for them.
  const data =
    signal || asksAgain
      ? await send()
      : await fetchQuery<Query>(environment, query, variables, { networkCacheConfig }).toPromise()
  refuseEnded(environment)
  return data!
}

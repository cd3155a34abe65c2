import { startTransition, useContext, useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import {
  createOperationDescriptor,
  type GraphQLTaggedNode,
  getRequest,
  type OperationType,
} from 'relay-runtime'
import { logFailure } from '@/core/graphql/logFailure'
import { LastLoadedContext } from './LastLoadedContext'

interface LazyAnswer<Query extends OperationType> {
  data?: Query['response']
  /** There is no data, and none will come. */
  hasFailed?: boolean
}

/**
 * Asks for more about something that shows already, once somebody wants it, and again with each refresh of the list. What
 * the store has comes first. Unlike with a `QueryView`, the component stays the same one, and so does what a person has
 * opened or focused in it.
 */
export function useLazyQuery<Query extends OperationType>(
  query: GraphQLTaggedNode,
  variables: Query['variables'],
  isWanted: boolean,
): LazyAnswer<Query> {
  const environment = useRelayEnvironment()
  const operation = createOperationDescriptor(getRequest(query), variables)
  const { identifier } = operation.request
  const lastLoadedAt = useContext(LastLoadedContext)
  const [latest, setLatest] = useState<LazyAnswer<Query> & { identifier?: string }>({})

  // biome-ignore lint/correctness/useExhaustiveDependencies: the identifier says whether it is another operation
  useEffect(() => {
    if (!isWanted) return
    const show = () => {
      const data = environment.lookup(operation.fragment).data as Query['response']
      // Much may fill up while a list scrolls on.
      startTransition(() => setLatest({ identifier, data }))
    }
    const retention = environment.retain(operation)
    if (environment.check(operation).status !== 'missing') show()
    const request = environment.execute({ operation }).subscribe({
      complete: show,
      error(failure: Error) {
        logFailure(operation.request.node.params.name, failure)
        setLatest((shown) =>
          shown.identifier === identifier && shown.data ? shown : { identifier, hasFailed: true },
        )
      },
    })
    return () => {
      request.unsubscribe()
      retention.dispose()
    }
  }, [environment, identifier, isWanted, lastLoadedAt])
  return latest.identifier === identifier ? latest : {}
}

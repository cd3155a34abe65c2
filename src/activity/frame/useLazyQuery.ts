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
  /** The request has failed, and the store has no older data. */
  hasFailed?: boolean
}

/**
 * Loads more data for something that is on screen already, as soon as `isWanted`, and again with each refresh of the
 * list. Data in the Relay store shows first. Unlike `QueryView`, it never unmounts what is on screen, so open dialogs
 * and the focus stay.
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
      // A transition, because many cards may get their data while the person scrolls.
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

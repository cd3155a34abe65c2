import { startTransition, useContext, useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import {
  createOperationDescriptor,
  type GraphQLTaggedNode,
  getRequest,
  type OperationType,
} from 'relay-runtime'
import { getFailureKind } from './getFailureKind'
import { LastLoadedContext } from './LastLoadedContext'
import { logFailure } from './logFailure'
import { useIsRetryDue } from './useIsRetryDue'

interface LazyAnswer<Query extends OperationType> {
  data?: Query['response']
  /** Why there is no data. */
  failure?: Error
}

/**
 * Loads more data for something that is already on screen, as soon as `isWanted`, and again whenever the list refreshes
 * or the network returns. Data from the Relay store is shown first. Unlike `QueryView`, it never unmounts what is on
 * screen, so open dialogs and the focus stay.
 */
export function useLazyQuery<Query extends OperationType>(
  query: GraphQLTaggedNode,
  variables: Query['variables'],
  isWanted: boolean,
  /** With `force`, the response cache may not answer. */
  { force = false } = {},
) {
  const environment = useRelayEnvironment()
  const operation = createOperationDescriptor(getRequest(query), variables, { force })
  const { identifier } = operation.request
  const lastLoadedAt = useContext(LastLoadedContext)
  const [latest, setLatest] = useState<LazyAnswer<Query> & { identifier?: string }>({})
  const [retries, setRetries] = useState(0)
  const isRetryDue = useIsRetryDue(latest.failure)
  useEffect(() => {
    if (isRetryDue) setRetries((retries) => retries + 1)
  }, [isRetryDue])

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
          shown.identifier === identifier && shown.data ? shown : { identifier, failure },
        )
      },
    })
    return () => {
      request.unsubscribe()
      retention.dispose()
    }
  }, [environment, identifier, isWanted, lastLoadedAt, retries])
  const { data, failure } = latest.identifier === identifier ? latest : {}
  const retry = () => {
    setLatest({})
    setRetries((retries) => retries + 1)
  }
  return { data, failure, isRefused: getFailureKind(failure) === 'refused', retry }
}

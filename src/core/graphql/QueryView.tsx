import { type ReactNode, Suspense, useContext, useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import {
  createOperationDescriptor,
  type GraphQLTaggedNode,
  getRequest,
  type OperationDescriptor,
  type OperationType,
} from 'relay-runtime'
import { nextNetworkRecovery } from '../http/networkRecoveries'
import { QueryFallbackContext, type QueryFallbacks } from './QueryFallbackContext'
import { QueryViewContext } from './QueryViewContext'
import { type QueryOptions, useQueryState } from './useQueryState'
import { useStoreData } from './useStoreData'

interface Props<Query extends OperationType> extends QueryOptions, Partial<QueryFallbacks> {
  query: GraphQLTaggedNode
  variables: Query['variables']
  /** Draws the page. `isLoading` is set while newer data is on its way, `failure` if it could not be loaded. */
  children: (data: Query['response'], isLoading: boolean, failure: Error | undefined) => ReactNode
}

/**
 * A page's query, and what is shown until the page has data: a spinner, or a failure with a retry that always goes to
 * the network. Once there is data, it stays on screen after a failure.
 */
export function QueryView<Query extends OperationType>({
  query,
  variables,
  loading,
  failure,
  children,
  ...options
}: Props<Query>) {
  const fallbacks = useContext(QueryFallbackContext)
  const state = useQueryState(createOperationDescriptor(getRequest(query), variables), options)
  const { shown, controls } = state
  const spinner = loading === undefined ? fallbacks.loading : loading

  if (!shown) {
    if (!state.failure) return spinner
    return (
      <QueryViewContext value={controls}>
        {(failure ?? fallbacks.failure)(() => controls.refresh(), state.failure)}
      </QueryViewContext>
    )
  }
  const { node, identifier } = shown.request
  return (
    <QueryViewContext value={controls}>
      <Suspense fallback={spinner}>
        <QueryData<Query> key={options.keepsData ? node.params.name : identifier} operation={shown}>
          {(data) => children(data, state.isLoading, state.failure)}
        </QueryData>
      </Suspense>
    </QueryViewContext>
  )
}

interface QueryDataProps<Query extends OperationType> {
  operation: OperationDescriptor
  children: (data: Query['response']) => ReactNode
}

/** Reads the query's own fields from the record store, and keeps all its data there while it is mounted. */
function QueryData<Query extends OperationType>({ operation, children }: QueryDataProps<Query>) {
  const environment = useRelayEnvironment()
  useEffect(() => {
    const { dispose } = environment.retain(operation)
    // Without a network, people couldn't load again what they have closed.
    return () => void (navigator.onLine ? dispose() : nextNetworkRecovery().then(dispose))
  }, [environment, operation])
  return children(useStoreData(operation.fragment))
}

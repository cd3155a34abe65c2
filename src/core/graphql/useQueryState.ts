import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import {
  type CacheConfig,
  createOperationDescriptor,
  type Environment,
  type OperationDescriptor,
  type Subscription,
} from 'relay-runtime'
import { clearResponseCache } from './createGraphQLEnvironment'
import type { OperationMetadata } from './fetchGraphQL'
import { GraphQLFailure } from './GraphQLFailure'
import type { GraphQLResponseBody } from './graphQLErrors'
import { logFailure } from './logFailure'
import type { QueryViewControls } from './QueryViewContext'
import { useIsRetryDue } from './useIsRetryDue'
import { withLoadedPages } from './withLoadedPages'

export interface QueryOptions {
  /**
   * "store-and-network" shows what the record store has, then sends the query. "store-or-network" only sends it if the
   * store lacks something or has had it for more than a minute. The response may come from the response cache, unless
   * `force` is set.
   */
  fetchPolicy?: 'network-only' | 'store-and-network' | 'store-or-network'
  force?: boolean
  /** For one of many parts of a page, some of which may show the same: the query is sent once for all of them. */
  isShared?: boolean
  /**
   * Keeps the old data on screen after a change of variables, until the new data has arrived or failed to load. Without
   * this, new variables make a new page. "always" keeps it even after a failure, for data that is still right then:
   * things on a map are still where they were.
   */
  keepsData?: boolean | 'always'
}

interface State {
  environment: Environment
  operation: OperationDescriptor
  /** Whose data is on screen: the operation's own, or an earlier one's. */
  shown: OperationDescriptor | undefined
  isLoading: boolean
  failure: Error | undefined
  /** Why a part of what is on screen is missing, if another try may bring it. */
  gap?: GraphQLFailure
}

/** After this many tries, the backend probably doesn't have the missing part. */
const MAX_GAPS = 3

/**
 * Sends a query, and again when it changes, when somebody wants it fresh, and when the network returns after a failure
 * without one. Only the latest response counts.
 */
export function useQueryState(wanted: OperationDescriptor, options: QueryOptions) {
  const { fetchPolicy = 'network-only', force = false, isShared = false, keepsData = false } = options
  const present = useRelayEnvironment()

  const begin = (kept?: OperationDescriptor): State => {
    const stored = fetchPolicy === 'network-only' ? 'missing' : present.check(wanted).status
    return {
      environment: present,
      operation: wanted,
      shown: stored === 'missing' ? kept : wanted,
      isLoading: stored !== 'available' || fetchPolicy === 'store-and-network',
      failure: undefined,
    }
  }
  const [state, setState] = useState(begin)
  const { environment, operation, isLoading } = state
  const isSameSession = environment === present
  if (!isSameSession || operation.request.identifier !== wanted.request.identifier) {
    const isSameQuery = operation.request.node === wanted.request.node
    setState(begin(isSameSession && isSameQuery && keepsData ? state.shown : undefined))
  }

  const mounted = useRef<Pick<State, 'environment' | 'operation'> & { keepsAlways: boolean }>(undefined)
  const running = useRef<Subscription>(undefined)
  const sentAt = useRef(Infinity)
  /** How many answers in a row have lacked a part. */
  const gaps = useRef(0)
  /** Settles when the running request is over. */
  const ending = useRef<Promise<unknown>>(undefined)
  /** Whether a list is waiting for its next page. Refreshes then bring it along, since each would interrupt it again. */
  const isPageNeeded = useRef(false)

  /** Resolves when the request is over, to whether there was a response. */
  const send = useCallback((settings: CacheConfig, keepsPages = false) => {
    running.current?.unsubscribe()
    const hasResponse = new Promise<boolean>((resolve) => {
      if (!mounted.current) return resolve(false)
      const { environment, operation, keepsAlways } = mounted.current
      const { node, variables } = operation.request
      const bringsPage = isPageNeeded.current
      const sentVariables = keepsPages
        ? withLoadedPages(environment, operation.request, bringsPage)
        : variables
      const sent = createOperationDescriptor(node, sentVariables, settings)
      sentAt.current = performance.now()
      let gap: GraphQLFailure | undefined
      running.current = environment.execute({ operation: sent }).subscribe({
        next: (response) => {
          const { networkRecoveries } = (response as GraphQLResponseBody).extensions ?? {}
          gaps.current = networkRecoveries === undefined ? 0 : gaps.current + 1
          const isWorthATry = gaps.current > 0 && gaps.current <= MAX_GAPS
          gap = isWorthATry ? new GraphQLFailure(node.params.name, { networkRecoveries }) : undefined
        },
        complete: () => {
          if (bringsPage) isPageNeeded.current = false
          setState((state) => ({ ...state, shown: operation, isLoading: false, gap }))
          resolve(true)
        },
        error: (failure: Error) => {
          logFailure(node.params.name, failure)
          // Data of earlier variables must not pass for the answer to these.
          setState((state) => ({
            ...state,
            shown: state.shown === operation || keepsAlways ? state.shown : undefined,
            isLoading: false,
            failure,
          }))
          resolve(false)
        },
        unsubscribe: () => resolve(false),
      })
    })
    ending.current = hasResponse
    return hasResponse
  }, [])

  const controls = useMemo<QueryViewControls>(
    () => ({
      refresh({ force = true, keepsPages } = {}) {
        setState((state) => ({ ...state, isLoading: true, failure: undefined, gap: undefined }))
        // The response cache still has the list's old first page, and would soon bring it back.
        if (keepsPages && mounted.current) clearResponseCache(mounted.current.environment)
        return send({ force }, keepsPages)
      },
      getSentAt: () => sentAt.current,
      async loadAfter(after) {
        if (!mounted.current) return 'failed'
        isPageNeeded.current = true
        if (running.current?.closed === false) {
          await ending.current
          return 'waited'
        }
        const { environment, operation } = mounted.current
        const { node, variables } = operation.request
        const nextPage = createOperationDescriptor(node, { ...variables, after })
        const loading = new Promise<'loaded' | 'failed' | 'waited'>((resolve) => {
          running.current = environment.execute({ operation: nextPage }).subscribe({
            complete: () => resolve('loaded'),
            error: () => resolve('failed'),
            // A refresh has replaced it.
            unsubscribe: () => resolve('waited'),
          })
        })
        ending.current = loading
        const outcome = await loading
        if (outcome === 'waited') await ending.current
        else isPageNeeded.current = false
        return outcome
      },
    }),
    [send],
  )

  // Before the paint, so that a page whose data is in the response cache never shows a spinner.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a query is sent when it is new
  useLayoutEffect(() => {
    mounted.current = { environment, operation, keepsAlways: keepsData === 'always' }
    const retention = environment.retain(operation)
    // Keeps all loaded pages of a list: another screen may show more of it.
    if (isLoading) send({ force, metadata: { isShared } satisfies OperationMetadata }, true)
    return () => {
      mounted.current = undefined
      running.current?.unsubscribe()
      retention.dispose()
    }
  }, [environment, operation])

  const isRetryDue = useIsRetryDue(state.failure ?? state.gap)
  useEffect(() => {
    if (!isRetryDue) return
    let isDue = true
    // A list's next page may be on its way, or something on the page may have refreshed it at the same moment.
    void Promise.resolve(ending.current).then(() => {
      if (isDue && running.current?.closed) void controls.refresh({ keepsPages: true })
    })
    return () => {
      isDue = false
    }
  }, [isRetryDue, controls])

  return { ...state, controls }
}

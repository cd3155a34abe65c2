import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import {
  type CacheConfig,
  createOperationDescriptor,
  type Environment,
  type OperationDescriptor,
  type Subscription,
} from 'relay-runtime'
import { clearResponseCache } from './createGraphQLEnvironment'
import { logFailure } from './logFailure'
import type { QueryViewControls } from './QueryViewContext'
import { withHeldPages } from './withHeldPages'

export interface QueryOptions {
  /**
   * "store-and-network" shows what the record store has, then asks; "store-or-network" asks only when the store
   * lacks something, or has had it for more than a minute. Whatever is asked may be answered from the response
   * cache, unless it is forced.
   */
  fetchPolicy?: 'network-only' | 'store-and-network' | 'store-or-network'
  force?: boolean
  /**
   * New variables go with the same page: the old data stays on screen until the new has come, or has failed to.
   * Without this they make a new page.
   */
  keepsData?: boolean
}

interface State {
  environment: Environment
  question: OperationDescriptor
  /** Whose answer is on screen: the question's, or an earlier one's. */
  shown: OperationDescriptor | undefined
  isLoading: boolean
  failure: Error | undefined
}

/** Asks a query's question, and again when it changes or somebody wants it fresh. Only the latest answer counts. */
export function useQueryState(asked: OperationDescriptor, options: QueryOptions) {
  const { fetchPolicy = 'network-only', force = false, keepsData = false } = options
  const present = useRelayEnvironment()

  const begin = (kept?: OperationDescriptor): State => {
    const stored = fetchPolicy === 'network-only' ? 'missing' : present.check(asked).status
    return {
      environment: present,
      question: asked,
      shown: stored === 'missing' ? kept : asked,
      isLoading: stored !== 'available' || fetchPolicy === 'store-and-network',
      failure: undefined,
    }
  }
  const [state, setState] = useState(begin)
  const { environment, question, isLoading } = state
  const isSameSession = environment === present
  if (!isSameSession || question.request.identifier !== asked.request.identifier) {
    const isSameQuery = question.request.node === asked.request.node
    setState(begin(isSameSession && isSameQuery && keepsData ? state.shown : undefined))
  }

  const mounted = useRef<Pick<State, 'environment' | 'question'>>(undefined)
  const running = useRef<Subscription>(undefined)

  /** Resolves when it is over, and says whether there was an answer. */
  const ask = useCallback((settings: CacheConfig, keepsPages = false) => {
    running.current?.unsubscribe()
    return new Promise<boolean>((resolve) => {
      if (!mounted.current) return resolve(false)
      const { environment, question } = mounted.current
      const { node, variables } = question.request
      const asked = keepsPages ? withHeldPages(environment, question.request) : variables
      // A cached first page would soon bring back what was before.
      if (keepsPages) clearResponseCache(environment)
      const operation = createOperationDescriptor(node, asked, settings)
      running.current = environment.execute({ operation }).subscribe({
        complete: () => {
          setState((state) => ({ ...state, shown: question, isLoading: false }))
          resolve(true)
        },
        error: (failure: Error) => {
          logFailure(node.params.name, failure)
          // What answers another question must not pass for this one's answer.
          setState((state) => ({
            ...state,
            shown: state.shown === question ? question : undefined,
            isLoading: false,
            failure,
          }))
          resolve(false)
        },
        unsubscribe: () => resolve(false),
      })
    })
  }, [])

  const controls = useMemo<QueryViewControls>(
    () => ({
      refresh({ force = true, keepsPages } = {}) {
        setState((state) => ({ ...state, isLoading: true, failure: undefined }))
        return ask({ force }, keepsPages)
      },
      loadAfter: (after) =>
        new Promise((resolve) => {
          // An answer that is on its way gives the list another end.
          if (!mounted.current || running.current?.closed === false) return resolve()
          const { environment, question } = mounted.current
          const { node, variables } = question.request
          const operation = createOperationDescriptor(node, { ...variables, after })
          running.current = environment
            .execute({ operation })
            .finally(resolve)
            .subscribe({ error: () => {} })
        }),
    }),
    [ask],
  )

  // Before the paint: a page whose answer is in the response cache never shows a spinner.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a question is asked when it is new
  useLayoutEffect(() => {
    mounted.current = { environment, question }
    const retention = environment.retain(question)
    if (isLoading) ask({ force })
    return () => {
      mounted.current = undefined
      running.current?.unsubscribe()
      retention.dispose()
    }
  }, [environment, question])

  return { ...state, controls }
}

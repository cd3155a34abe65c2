import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import {
  type CacheConfig,
  createOperationDescriptor,
  type Environment,
  type OperationDescriptor,
  type Subscription,
} from 'relay-runtime'
import { logError } from '@/core/reporting/logError'
import { GraphQLFailure } from './GraphQLFailure'
import { HoleFiller } from './HoleFiller'

export interface AnswerOptions {
  /**
   * "store-and-network" shows what the record store has, then asks; "store-or-network" asks only when the store
   * lacks something. Whatever is asked may be answered from the response cache, unless it is forced.
   */
  fetchPolicy?: 'network-only' | 'store-and-network' | 'store-or-network'
  force?: boolean
  /**
   * New variables go with the same page: the old data stays on screen until the new has come, if it comes.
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

/** A refusal ends the session, which is no fault of the page that happened to ask. */
const isRefusal = ({ status }: GraphQLFailure) => status === 401 || status === 403

const logFailure = (name: string, failure: Error) => {
  if (failure instanceof GraphQLFailure && (failure.isReported || isRefusal(failure))) return
  logError(name, 'ask', 'QueryView', failure)
}

/** Asks a query's question, and again when it changes or somebody wants it fresh. Only the latest answer counts. */
export function useAnswer(asked: OperationDescriptor, options: AnswerOptions) {
  const { fetchPolicy = 'network-only', force = false, keepsData = false } = options
  const present = useRelayEnvironment()

  const begin = (kept?: OperationDescriptor): State => {
    const isStored = fetchPolicy !== 'network-only' && present.check(asked).status === 'available'
    return {
      environment: present,
      question: asked,
      shown: isStored ? asked : kept,
      isLoading: !isStored || fetchPolicy === 'store-and-network',
      failure: undefined,
    }
  }
  const [state, setState] = useState(begin)
  const { environment, question, shown, isLoading } = state
  const isSameSession = environment === present
  if (!isSameSession || question.request.identifier !== asked.request.identifier) {
    const isSameQuery = question.request.node === asked.request.node
    setState(begin(isSameSession && isSameQuery && keepsData ? state.shown : undefined))
  }

  const mounted = useRef<Pick<State, 'environment' | 'question'>>(undefined)
  const running = useRef<Subscription>(undefined)

  /** Resolves when it is over, and says whether there was an answer. */
  const ask = useCallback((settings: CacheConfig) => {
    running.current?.unsubscribe()
    return new Promise<boolean>((resolve) => {
      if (!mounted.current) return resolve(false)
      const { environment, question } = mounted.current
      const { node, variables } = question.request
      const operation = createOperationDescriptor(node, variables, settings)
      running.current = environment.execute({ operation }).subscribe({
        complete: () => {
          setState((state) => ({ ...state, shown: question, isLoading: false }))
          resolve(true)
        },
        error: (failure: Error) => {
          logFailure(node.params.name, failure)
          setState((state) => ({ ...state, isLoading: false, failure }))
          resolve(false)
        },
        unsubscribe: () => resolve(false),
      })
    })
  }, [])

  const refresh = useCallback(() => {
    setState((state) => ({ ...state, isLoading: true, failure: undefined }))
    return ask({ force: true })
  }, [ask])

  const controls = useMemo(() => {
    // This may take the place of a refresh, which wants its lists anew.
    const complete = () => ask({ force: true, metadata: { keepsLists: running.current?.closed !== false } })
    return { refresh, filler: shown && new HoleFiller(environment, shown, complete) }
  }, [refresh, ask, environment, shown])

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

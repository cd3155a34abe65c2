import { type ReactNode, useLayoutEffect, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { createGraphQLEnvironment, hasEnded } from '../graphql/createGraphQLEnvironment'
import { useIsLoggedIn } from '../session/IsLoggedInContext'
import { useStableValue } from '../state/useStableValue'
import { TeamUpStore } from '../storage/TeamUpStore'
import { type Analytics, AnalyticsContext } from './AnalyticsContext'
import { entryPointTracker } from './entryPointTracker'
import { TrackClientActionMutation } from './TrackClientActionMutation'
import { TrackPublicClientActionMutation } from './TrackPublicClientActionMutation'
import { WaitingActionStore } from './WaitingActionStore'

interface Props {
  /** In place of those of a provider further up. */
  contextArgs: object
  children: ReactNode
}

/** An action that can't be told must not disturb anybody. */
const attempt = async (send: () => Promise<unknown>): Promise<void> => {
  try {
    await send()
  } catch (failure) {
    console.error(failure)
  }
}

export function AnalyticsProvider({ contextArgs: given, children }: Props) {
  const contextArgs = useStableValue(given)
  const environment = useRelayEnvironment()
  const present = { contextArgs, isLoggedIn: useIsLoggedIn() }
  const latest = useRef(present)

  const analytics = useMemo((): Analytics => {
    const trackClientAction: Analytics['trackClientAction'] = (actionType, payload, isForced) =>
      attempt(async () => {
        // What a screen still tells after its person has left would count for the next one.
        if (hasEnded(environment)) return
        const { contextArgs, isLoggedIn } = latest.current
        if (isLoggedIn || isForced) {
          const jsonPayload = { ...contextArgs, ...payload }
          await TrackClientActionMutation.commit(environment, { actionType, jsonPayload })
        } else {
          WaitingActionStore.add({ actionType, jsonPayload: payload ?? {} })
        }
      })
    return {
      contextArgs,
      trackClientAction,
      trackPublicClientAction: (actionType, payload) =>
        attempt(() => {
          const jsonPayload = { ...latest.current.contextArgs, ...payload }
          const environment = createGraphQLEnvironment('public')
          return TrackPublicClientActionMutation.commit(environment, { actionType, jsonPayload })
        }),
      trackClientTeamUpAction: (actionType, payload) =>
        trackClientAction(actionType, {
          entryPoint: entryPointTracker.getLatestTeamUpEntryPoint(),
          funnelId: TeamUpStore.getFunnelId(),
          ...payload,
        }),
    }
  }, [contextArgs, environment])

  // Before the effects of the screens below, whose first actions come after those that have waited for a sign-in.
  useLayoutEffect(() => {
    const wasLoggedIn = latest.current.isLoggedIn
    latest.current = present
    if (wasLoggedIn || !present.isLoggedIn) return
    for (const { actionType, jsonPayload } of WaitingActionStore.takeAll()) {
      void analytics.trackClientAction(actionType, jsonPayload)
    }
  })

  return <AnalyticsContext value={analytics}>{children}</AnalyticsContext>
}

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
  /** Replaces the `contextArgs` of a provider further up. */
  contextArgs: object
  children: ReactNode
}

/** A failure to send an action is only logged, so that it doesn't bother the person. */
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
        // After a logout, an action from the old screens would be attributed to whoever signs in next.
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

  // Layout effects run before the normal ones of the screens below: actions that waited for a sign-in go first.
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

import { createContext, useContext } from 'react'

type Track = (actionType: string, payload?: object) => Promise<void>

export interface Analytics {
  /** Sent with every action that is tracked on this screen. */
  contextArgs: object
  /** Never rejects. While nobody is signed in, an action waits for the next sign-in, unless `force` is set. */
  trackClientAction(actionType: string, payload?: object, force?: boolean): Promise<void>
  /** For pages that need no session. */
  trackPublicClientAction: Track
  /** Adds how the person got to team-up, and the id of this attempt. */
  trackClientTeamUpAction: Track
}

const fail = () => Promise.reject(new Error('Analytics Provider not initialized!'))

export const AnalyticsContext = createContext<Analytics>({
  contextArgs: Object.freeze({}),
  trackClientAction: fail,
  trackPublicClientAction: fail,
  trackClientTeamUpAction: fail,
})

/** Reports what people do to the backend, as actions with PascalCase names such as "StartQuillmar". */
export const useAnalytics = (): Analytics => useContext(AnalyticsContext)

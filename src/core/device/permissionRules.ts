import type { PermissionState } from '@capacitor/core'

/** "prompt": the app has never asked, or the system would show its question again. */
export type AppPermissionState = 'granted' | 'denied' | 'prompt'

export type PermissionAnswer = Exclude<AppPermissionState, 'prompt'>

export const toAnswer = (state: string): PermissionAnswer => (state === 'granted' ? 'granted' : 'denied')

/**
 * What people allow only once goes back to "prompt" afterwards. So does everything when the app moves to a new phone,
 * together with its record of what it has asked for.
 */
export const toState = (state: string): AppPermissionState =>
  state === 'prompt' ? 'prompt' : toAnswer(state)

/** An approximate location is enough. */
export const toGeolocationState = (status: {
  location: PermissionState
  coarseLocation?: PermissionState
}): AppPermissionState => (status.coarseLocation === 'granted' ? 'granted' : toState(status.location))

/** The system shows its question once, and again only where it says "prompt". */
export const mayAsk = (state: AppPermissionState, askedBefore: boolean): boolean =>
  state === 'prompt' || (state === 'denied' && !askedBefore)

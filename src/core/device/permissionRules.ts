import type { PermissionState } from '@capacitor/core'

/** "prompt": the app has never asked, or the system would show its question again. */
export type AppPermissionState = 'granted' | 'denied' | 'prompt'

export type PermissionAnswer = Exclude<AppPermissionState, 'prompt'>

export const toAnswer = (state: string): PermissionAnswer => (state === 'granted' ? 'granted' : 'denied')

/** An approximate location is enough. */
export const toGeolocationState = (status: {
  location: PermissionState
  coarseLocation?: PermissionState
}): AppPermissionState => {
  if (status.coarseLocation === 'granted') return 'granted'
  return status.location === 'prompt' ? 'prompt' : toAnswer(status.location)
}

/** The system shows its question once, and again only where it says "prompt". */
export const mayAsk = (state: AppPermissionState, askedBefore: boolean): boolean =>
  state === 'prompt' || (state === 'denied' && !askedBefore)

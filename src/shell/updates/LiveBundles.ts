import { registerPlugin } from '@capacitor/core'

/** The phone's manager of the web bundles that the app can run. */
export const LiveBundles = registerPlugin<{
  /** Without this call soon after a start, the phone takes the bundle for broken and returns to the former one. */
  notifyAppReady(): Promise<unknown>
}>('CapacitorUpdater')

import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** What the attribution service found out about the link that has opened the app. */
export interface DeepLinkResult {
  status: 'FOUND' | 'NOT_FOUND' | 'ERROR'
  deepLink?: { deep_link_sub1?: string }
  error?: string
}

/** The attribution service's part of the phone app. It resolves the service's links, even after a fresh install. */
export const AppsFlyer = registerPlugin<{
  initSDK(options: object): Promise<unknown>
  addListener(
    event: 'udl_callback',
    listener: (result: DeepLinkResult) => void,
  ): Promise<PluginListenerHandle>
}>('AppsFlyerPlugin')

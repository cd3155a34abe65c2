import type { Phone } from '../Phone'

/** The attribution service. It reads its own links, and tells the app where the one that started it leads. */
export function AppsFlyerPlugin({ state, emit }: Phone) {
  const [, words] = /[?&]deep_link_sub1=([^&#]+)/.exec(state.launchUrl ?? '') ?? []
  if (words) {
    const deepLink = { deep_link_sub1: decodeURIComponent(words) }
    emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink })
  }
  return {
    initSDK: () => ({ res: 'Success' }),
  }
}

import { sendBridgeMessage } from './sendBridgeMessage'

/** Tells the host each new address of the page. */
export const reportHistory = (): void => {
  for (const operation of ['pushState', 'replaceState'] as const) {
    const change = window.history[operation].bind(window.history)
    window.history[operation] = (state, title, url) => {
      change(state, title, url)
      if (url) sendBridgeMessage('locationChange', undefined, { url: encodeURIComponent(String(url)) })
    }
  }
}

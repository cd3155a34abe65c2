import { logError } from '../reporting/logError'
import { sendBridgeMessage } from './sendBridgeMessage'

/** The address has changed already. An error thrown here would reach the router, which would then reload the page. */
const reportAddress = (url: string): void => {
  try {
    sendBridgeMessage('locationChange', undefined, { url: encodeURIComponent(url) })
  } catch (error) {
    logError('locationChange', 'reportAddress', 'reportHistory', error)
  }
}

/** Tells the host each new address of the page. */
export const reportHistory = (): void => {
  for (const operation of ['pushState', 'replaceState'] as const) {
    const change = window.history[operation].bind(window.history)
    window.history[operation] = (state, title, url) => {
      change(state, title, url)
      if (url) reportAddress(String(url))
    }
  }
}

import { maskAddress } from '../reporting/maskAddress'
import './hostWindow'

export type BridgeParameters = Record<string, unknown>

/**
 * Encodes only what could add or change a parameter. Percent signs stay as they are, since addresses, log lines and ids
 * come here percent-encoded.
 */
const toParameter = ([name, value]: [string, unknown]): string =>
  `${name}=${String(value).replace(/[&=#+]/g, encodeURIComponent)}`

/** A message in a form fit for the console: an address can hold a session's token. */
const mask = (message: string): string =>
  message.replace(
    /([?&]url=)([^&]+)/,
    (_, name, address) => name + encodeURIComponent(maskAddress(decodeURIComponent(address))),
  )

const findIOSHost = () => {
  const handlers = window.webkit?.messageHandlers
  return handlers?._social_webview_bridge_ ?? handlers?.bridge
}

/** Whether anything receives these messages, apart from the console. */
export const isBridgeHeard = (): boolean => Boolean(window.__QUILLMAR_ANDROID_BRIDGE__ ?? findIOSHost())

const deliver = (url: string): void => {
  const android = window.__QUILLMAR_ANDROID_BRIDGE__
  const ios = findIOSHost()
  if (android) android.notify(url)
  else if (ios) ios.postMessage({ uniwebview: url })
  else (window.originalConsole ?? console).log(`bridge: ${mask(url)}`)
}

/** Tells the host to do something. Parameters that are absent, false, 0 or empty are left out. */
export const sendBridgeMessage = (
  action: string,
  promiseId?: string,
  parameters: BridgeParameters = {},
): void => {
  const query = Object.entries({ ...parameters, promiseId, action })
    .filter(([, value]) => value)
    .map(toParameter)
    .join('&')
  deliver(`uniwebview://${query && `?${query}`}`)
}

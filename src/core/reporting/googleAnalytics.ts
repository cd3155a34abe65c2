import { AppConfig } from '../config/AppConfig'
import { JS_VERSION } from '../config/build'
import { afterFirstPaint } from './afterFirstPaint'
import { maskAddress } from './maskAddress'
import { toJson } from './toJson'

type Command = (...command: unknown[]) => void

declare global {
  interface Window {
    /** The classic analytics client. Until its script has loaded, it is a queue. */
    ga?: Command
    /** The page's Google tag, where a deployment has one. */
    gtag?: Command
  }
}

export const AnalyticsDimension = {
  clientInfo: 'dimension1',
  isEmbedded: 'dimension2',
  appVersion: 'dimension3',
} as const

export type AnalyticsDimension = (typeof AnalyticsDimension)[keyof typeof AnalyticsDimension]

export const setAnalyticsDimension = (dimension: AnalyticsDimension, value: unknown): void => {
  window.ga?.('set', dimension, toJson(value))
  window.gtag?.('set', 'user_properties', { [dimension]: value })
}

export const sendException = (description: string, fatal: boolean): void => {
  window.ga?.('send', 'exception', { exDescription: description, exFatal: fatal })
  window.gtag?.('event', 'exception', { description, fatal })
}

/** The script runs the commands that are waiting in `q`; `l` is the time at which the queue was created. */
function startClassicClient(trackingId: string): void {
  const q: unknown[][] = []
  const queue: Command = (...command) => q.push(command)
  window.ga = Object.assign(queue, { q, l: Date.now() })
  window.ga('create', trackingId, 'auto')
  window.ga('set', 'location', maskAddress(window.location.href))

  afterFirstPaint().then(() => {
    const script = document.createElement('script')
    script.src = 'https://www.google-analytics.com/analytics.js'
    script.onerror = () => {
      window.ga = undefined
    }
    document.head.append(script)
  })
}

const trackingId = AppConfig.get('QUILLMAR_APP_GOOGLE_ANALYTICS_KEY')
if (trackingId) {
  startClassicClient(trackingId)
  setAnalyticsDimension(AnalyticsDimension.appVersion, JS_VERSION)
}

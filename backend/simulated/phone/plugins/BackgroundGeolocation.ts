import type { BackgroundGeolocationPlugin, Location } from '@capacitor-community/background-geolocation'
import { SimulatedError } from '../../arrangedAnswer'
import type { Phone, Simulated } from '../Phone'

/** The phone also reports while it isn't moving. */
const REPORT_INTERVAL_MS = 1000

export function BackgroundGeolocation({ state, removed, ask, arrange, onArranged }: Phone) {
  /** How each watcher reports. Those of earlier pages have nobody left to report to. */
  const reports = new Map<string, () => void>()
  onArranged('position', () => {
    for (const report of reports.values()) report()
  })

  const locate = (): Location => {
    if (ask('geolocation') === 'denied') throw new SimulatedError('Permission denied.', 'NOT_AUTHORIZED')
    const unknown = { altitude: null, altitudeAccuracy: null, bearing: null, speed: null }
    return { ...state.position!, ...unknown, simulated: true, time: Date.now() }
  }

  return {
    addWatcher: {
      watch: (_options, report, id) => {
        // Without a position, the phone goes on looking for one.
        const reportPosition = () =>
          report(() => (reports.has(id) && state.position ? locate() : new Promise(() => {})))
        arrange({ backgroundWatchers: [...state.backgroundWatchers, id] })
        reports.set(id, reportPosition)
        reportPosition()
        const timer = setInterval(() => reports.get(id)?.(), REPORT_INTERVAL_MS)
        removed.addEventListener('abort', () => clearInterval(timer))
      },
    },
    removeWatcher: ({ id }) => {
      reports.delete(id)
      arrange({ backgroundWatchers: state.backgroundWatchers.filter((watcher) => watcher !== id) })
    },
  } satisfies Simulated<BackgroundGeolocationPlugin>
}

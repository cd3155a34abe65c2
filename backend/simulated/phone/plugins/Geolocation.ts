import type { GeolocationPlugin, Position } from '@capacitor/geolocation'
import { SimulatedError } from '../../arrangedAnswer'
import type { Phone, Simulated } from '../Phone'

export function Geolocation({ state, ask, onArranged }: Phone) {
  const watches = new Map<string, () => void>()
  onArranged('position', () => {
    for (const report of watches.values()) report()
  })

  const checkPermissions = () => {
    const { geolocation } = state.permissions
    return { location: geolocation, coarseLocation: geolocation }
  }

  const locate = (): Position => {
    if (ask('geolocation') === 'denied') {
      throw new SimulatedError('Location permission request was denied.', 'OS-PLUG-GLOC-0003')
    }
    if (!state.position) {
      throw new SimulatedError('There was an error trying to obtain the location.', 'OS-PLUG-GLOC-0002')
    }
    const unknown = { altitude: null, altitudeAccuracy: null, speed: null, heading: null }
    const unmeasured = { magneticHeading: null, trueHeading: null, headingAccuracy: null, course: null }
    return { timestamp: Date.now(), coords: { ...state.position, ...unknown, ...unmeasured } }
  }

  return {
    checkPermissions,
    requestPermissions: () => {
      ask('geolocation')
      return checkPermissions()
    },
    getCurrentPosition: locate,
    watchPosition: {
      watch: (_options, report, id) => {
        // A watch that was cleared reports nothing more, not even a position that is being looked up.
        const reportPosition = () => report(() => (watches.has(id) ? locate() : new Promise(() => {})))
        watches.set(id, reportPosition)
        reportPosition()
      },
    },
    clearWatch: ({ id }) => {
      watches.delete(id)
    },
  } satisfies Simulated<GeolocationPlugin>
}

import type { GeolocationPlugin, Position, PositionOptions } from '@capacitor/geolocation'
import { SimulatedError } from '../../arrangedAnswer'
import type { Phone, Simulated } from '../Phone'

/** How far off an approximate position may be. */
const ROUGH_METERS = 2000
const roughen = (degrees: number) => Math.round(degrees * 50) / 50

export function Geolocation({ platform, state, ask, onArranged }: Phone) {
  const watches = new Map<string, () => void>()
  onArranged('position', () => {
    for (const report of watches.values()) report()
  })

  const checkPermissions = () => {
    const { geolocation, preciseLocation } = state.permissions
    return {
      // An iPhone doesn't tell whether its location is precise.
      location: platform === 'android' && geolocation === 'granted' ? preciseLocation : geolocation,
      coarseLocation: geolocation,
    }
  }

  /** Android asks only for what a request needs. An iPhone never asks for the precise location by itself. */
  const askFor = ({ enableHighAccuracy = false }: PositionOptions) => {
    const { permissions } = state
    if (platform === 'android' && permissions.geolocation === 'prompt' && !enableHighAccuracy) {
      permissions.preciseLocation = 'prompt'
    }
    const answer = ask('geolocation')
    if (platform === 'android' && answer === 'granted' && enableHighAccuracy) ask('preciseLocation')
    return answer
  }

  const locate = (options: PositionOptions = {}): Position => {
    if (askFor(options) === 'denied') {
      throw new SimulatedError('Location permission request was denied.', 'OS-PLUG-GLOC-0003')
    }
    if (!state.position) {
      throw new SimulatedError('There was an error trying to obtain the location.', 'OS-PLUG-GLOC-0002')
    }
    const unknown = { altitude: null, altitudeAccuracy: null, speed: null, heading: null }
    const unmeasured = { magneticHeading: null, trueHeading: null, headingAccuracy: null, course: null }
    const { latitude, longitude } = state.position
    const rough = state.permissions.preciseLocation !== 'granted' && {
      latitude: roughen(latitude),
      longitude: roughen(longitude),
      accuracy: ROUGH_METERS,
    }
    return { timestamp: Date.now(), coords: { ...state.position, ...rough, ...unknown, ...unmeasured } }
  }

  return {
    checkPermissions,
    requestPermissions: () => {
      askFor({ enableHighAccuracy: true })
      return checkPermissions()
    },
    getCurrentPosition: locate,
    watchPosition: {
      watch: (options, report, id) => {
        // A watch that was cleared reports nothing more, not even a position that is being looked up.
        const reportPosition = () => report(() => (watches.has(id) ? locate(options) : new Promise(() => {})))
        watches.set(id, reportPosition)
        reportPosition()
      },
    },
    clearWatch: ({ id }) => {
      watches.delete(id)
    },
  } satisfies Simulated<GeolocationPlugin>
}

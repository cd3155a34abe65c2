import type { GeolocationPlugin, Position } from '@capacitor/geolocation'
import { PlayedError } from '../../arrangedAnswer'
import type { Phone, Played } from '../Phone'

export function Geolocation({ state, ask, onArranged }: Phone) {
  const watches = new Map<string, () => void>()
  onArranged('position', () => {
    for (const report of watches.values()) report()
  })

  const checkPermissions = () => {
    const state_ = state.permissions.geolocation
    return { location: state_, coarseLocation: state_ }
  }

  const locate = (): Position => {
    if (ask('geolocation') === 'denied') {
      throw new PlayedError('Location permission request was denied.', 'OS-PLUG-GLOC-0003')
    }
    if (!state.position) {
      throw new PlayedError('There was an error trying to obtain the location.', 'OS-PLUG-GLOC-0002')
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
        const reportPosition = () => report(locate)
        watches.set(id, reportPosition)
        reportPosition()
      },
    },
    clearWatch: ({ id }) => {
      watches.delete(id)
    },
  } satisfies Played<GeolocationPlugin>
}

import type { PositionOptions } from '@capacitor/geolocation'
import { throttle } from 'es-toolkit'
import { type PropsWithChildren, useEffect, useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { EmbeddableGeolocation } from '@/core/device/EmbeddableGeolocation'
import { takeEarlyPosition } from '@/core/device/earlyPosition'
import { limitToGranted } from '@/core/device/limitToGranted'
import { isStandalone } from '@/core/platform/platform'
import { LocationStore } from '@/core/storage/LocationStore'
import { TimeMs } from '@/core/time/TimeMs'
import {
  type CurrentLocation,
  CurrentLocationContext,
  type DevicePosition,
  FRESH_POSITION_OPTIONS,
} from './CurrentLocationContext'
import { LocationHeartbeatMutation } from './LocationHeartbeatMutation'

const HEARTBEAT_THROTTLE_MS = 5 * TimeMs.SECOND
const POSITION_POLL_INTERVAL_MS = 5 * TimeMs.SECOND

/** Without this, Android would only ask people for their approximate location, which is some kilometres wide. */
const askForPrecise = (options?: PositionOptions) =>
  isStandalone ? { ...options, enableHighAccuracy: true } : options

function createLocation(
  tellBackend: (coords: DevicePosition['coords']) => void,
  syncLocationToBackend: boolean,
): CurrentLocation {
  const listeners = new Set<() => void>()
  let known: DevicePosition | undefined
  let watchers = 0
  let timer: ReturnType<typeof setInterval> | undefined

  const ask = async (options?: PositionOptions, mayAsk = false) => {
    try {
      const early = await takeEarlyPosition()
      if (early) return early
      return await EmbeddableGeolocation.getCurrentPosition(
        mayAsk ? askForPrecise(options) : await limitToGranted(options),
      )
    } catch {
      // The device's error message is of no use here: the position stays unknown, whatever the reason.
    }
  }
  const find = async (options?: PositionOptions, mayAsk?: boolean) => {
    const found = await ask(options, mayAsk)
    if (!found) return
    const { latitude, longitude, accuracy } = found.coords
    // Android takes the time from the satellites. On a phone whose clock is slow, the position would stay new for as long.
    const timestamp = Math.min(found.timestamp || Infinity, Date.now())
    known = { timestamp, coords: { latitude, longitude }, accuracy }
    LocationStore.set('location', known)
    for (const tell of listeners) tell()
    return known
  }
  const look = () => {
    if (!document.hidden) void find(FRESH_POSITION_OPTIONS)
  }

  return {
    async getCurrentPosition(options, { syncToBackend = syncLocationToBackend, maxAgeMs = 0, mayAsk } = {}) {
      if (known && Date.now() - known.timestamp < maxAgeMs) return known
      const position = await find(options, mayAsk)
      if (position && syncToBackend) tellBackend(position.coords)
      return position
    },
    watchPosition() {
      watchers++
      if (!known) look()
      timer ??= setInterval(look, POSITION_POLL_INTERVAL_MS)
      let isOver = false
      return () => {
        if (isOver) return
        isOver = true
        if (--watchers) return
        clearInterval(timer)
        timer = undefined
      }
    },
    getKnownPosition: () => known,
    subscribe(onPosition) {
      listeners.add(onPosition)
      return () => listeners.delete(onPosition)
    },
  }
}

interface Props extends PropsWithChildren {
  /**
   * False where nobody has to be signed in, and in all browsers: then the position stays on the device, unless a caller
   * wants it sent. A browser may be left open at home while others follow the person's phone.
   */
  syncLocationToBackend?: boolean
}

/**
 * Finds the device's position for all components. Every position is stored; those from `getCurrentPosition` may also
 * be sent to the backend.
 */
export function CurrentLocationProvider({ syncLocationToBackend = true, children }: Props) {
  const environment = useRelayEnvironment()
  const tellBackend = useMemo(
    () =>
      throttle((coords: DevicePosition['coords']) => {
        LocationHeartbeatMutation.commit(environment, coords).catch(() => {})
      }, HEARTBEAT_THROTTLE_MS),
    [environment],
  )
  useEffect(() => () => tellBackend.cancel(), [tellBackend])
  const location = useMemo(
    () => createLocation(tellBackend, syncLocationToBackend),
    [tellBackend, syncLocationToBackend],
  )
  return <CurrentLocationContext value={location}>{children}</CurrentLocationContext>
}

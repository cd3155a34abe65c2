import type {
  Geofence,
  QuillmarBackgroundLocationPlugin,
} from '../../../../src/core/device/QuillmarBackgroundLocation'
import { getDistanceMeters } from '../../../../src/core/geo/distance'
import { notify } from '../notifications'
import type { Phone, Simulated } from '../Phone'

export interface WatchedGeofence extends Geofence {
  /** Where the phone was when it last looked. */
  isInside: boolean
}

const isInForce = ({ conditions, expireTime }: Geofence) =>
  Date.now() >= conditions.startTime * 1000 && Date.now() < expireTime * 1000

/** The phone watches circles on the map, and notifies the person who enters or leaves one. */
export const geofences = (phone: Phone) => {
  const { state, onArranged } = phone
  const watch = (geofence: Geofence): WatchedGeofence => ({
    ...geofence,
    isInside: state.position !== null && getDistanceMeters(state.position, geofence) <= geofence.radiusMeters,
  })
  const watchAnew = () => {
    state.geofences = state.geofences.map(watch)
  }
  const remove = (removedId: string) => {
    state.geofences = state.geofences.filter(({ id }) => id !== removedId)
  }

  const trigger = ({ id, type, ...actions }: Geofence, name: 'onEntry' | 'onExit') => {
    const action = actions[name]
    if (!action || (type === 'meetup-check-in' && !state.meetupCheckInNotifications)) return
    const { title, description, route } = action.localNotification
    if (state.permissions.notifications === 'granted') {
      // The app hears of a tap as it does with its other notifications.
      notify(phone, { id, title, body: description, extra: { quillmarPayload: route } })
    }
    if (action.removeWhenTriggered) remove(id)
  }

  onArranged('position', () => {
    if (!state.isListeningToPosition || !state.position) return
    const former = state.geofences
    watchAnew()
    for (const [index, geofence] of state.geofences.entries()) {
      if (geofence.isInside === former[index]!.isInside || !isInForce(geofence)) continue
      trigger(geofence, geofence.isInside ? 'onEntry' : 'onExit')
    }
  })

  return {
    updatePreferences: ({ meetupCheckInNotifications }) => {
      state.meetupCheckInNotifications = meetupCheckInNotifications
    },
    startListener: () => {
      state.isListeningToPosition = true
      watchAnew()
    },
    stopListener: () => {
      state.isListeningToPosition = false
    },
    addGeofence: (geofence) => {
      remove(geofence.id)
      state.geofences = [...state.geofences, watch(geofence)]
    },
    removeGeofence: ({ id }) => remove(id),
    removeAllGeofences: () => {
      state.geofences = []
    },
    refreshAllGeofences: watchAnew,
    debugForceTriggerAllEntryEvents: () => {
      for (const geofence of state.geofences) trigger(geofence, 'onEntry')
    },
  } satisfies Simulated<QuillmarBackgroundLocationPlugin>
}

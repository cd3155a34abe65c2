import type { QuillmarBackgroundLocationPlugin } from '../../../../src/core/device/QuillmarBackgroundLocation'
import { activeShare } from '../background/activeShare'
import { geofences } from '../background/geofences'
import type { Phone, Simulated } from '../Phone'

export const QuillmarBackgroundLocation = (phone: Phone) => {
  const { state, ask, arrange } = phone
  return {
    checkPermissions: () => ({ backgroundLocation: state.permissions.backgroundLocation }),
    requestPermissions: () => {
      // The app is in the background while the system's prompt or its settings are open.
      arrange({ isActive: false })
      const backgroundLocation = ask('backgroundLocation')
      arrange({ isActive: true })
      return { backgroundLocation }
    },
    configure: (session) => {
      state.backgroundSession = session
    },
    ...activeShare(phone),
    ...geofences(phone),
  } satisfies Simulated<QuillmarBackgroundLocationPlugin>
}

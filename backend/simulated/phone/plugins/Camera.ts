import type { CameraPlugin } from '@capacitor/camera'
import type { Phone, Simulated } from '../Phone'
import { takePhoto } from '../takePhoto'

/** The person always takes a new picture, whatever else the app offers. */
export function Camera({ window, state, ask }: Phone) {
  const checkPermissions = () => ({ camera: state.permissions.camera, photos: state.permissions.photos })

  return {
    checkPermissions,
    requestPermissions: (options) => {
      for (const permission of options?.permissions ?? (['camera', 'photos'] as const)) ask(permission)
      return checkPermissions()
    },
    getPhoto: async () => {
      if (ask('camera') === 'denied') throw new Error('User denied access to camera')
      if (state.choice === 'cancel') throw new Error('User cancelled photos app')
      return { dataUrl: await takePhoto(window, state.photo), format: 'jpeg', saved: false }
    },
  } satisfies Simulated<CameraPlugin>
}

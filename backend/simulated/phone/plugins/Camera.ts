import type { CameraPlugin } from '@capacitor/camera'
import type { Phone, Simulated } from '../Phone'

/** Permissions only: the app takes its pictures through file inputs. */
export function Camera({ state, ask }: Phone) {
  const checkPermissions = () => ({ camera: state.permissions.camera, photos: state.permissions.photos })

  return {
    checkPermissions,
    requestPermissions: (options) => {
      for (const permission of options?.permissions ?? (['camera', 'photos'] as const)) ask(permission)
      return checkPermissions()
    },
  } satisfies Simulated<CameraPlugin>
}

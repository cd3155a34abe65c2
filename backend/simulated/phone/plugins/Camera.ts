import type { CameraPlugin } from '@capacitor/camera'
import type { Phone, Simulated } from '../Phone'
import { takePhoto } from '../takePhoto'

/** Refuses the page's `getUserMedia` while the app may not use the camera. */
function guardMovingPicture({ window, ask, removed }: Phone): void {
  const devices = window.navigator.mediaDevices as MediaDevices | undefined
  if (!devices) return
  const { getUserMedia } = devices
  devices.getUserMedia = async (wanted) => {
    if (ask('camera') === 'denied') throw new DOMException('Permission denied', 'NotAllowedError')
    return getUserMedia.call(devices, wanted)
  }
  removed.addEventListener('abort', () => {
    devices.getUserMedia = getUserMedia
  })
}

/** The person always takes a new picture, whatever else the app offers. */
export function Camera(phone: Phone) {
  const { platform, window, state, ask, arrange } = phone
  guardMovingPicture(phone)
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
      // On Android, the camera is another app.
      if (platform === 'android') arrange({ isActive: false })
      const dataUrl = await takePhoto(window, state.photo).finally(() => {
        if (platform === 'android') arrange({ isActive: true })
      })
      return { dataUrl, format: 'jpeg', saved: false }
    },
  } satisfies Simulated<CameraPlugin>
}

import { Device } from '@capacitor/device'

const LAST_ANDROID_WITHOUT_PERMISSION = 9

/** Old versions of Android have no question of their own for the background: the app asks, and remembers the answer. */
export async function isPermissionAskedByApp(): Promise<boolean> {
  const { operatingSystem, osVersion } = await Device.getInfo()
  return operatingSystem === 'android' && Number.parseInt(osVersion, 10) <= LAST_ANDROID_WITHOUT_PERMISSION
}

import { Device } from '@capacitor/device'

const LAST_ANDROID_WITHOUT_PERMISSION = 9

/** Old Android versions have no permission for the background, so the app asks instead, and remembers the answer. */
export async function isPermissionAskedByApp(): Promise<boolean> {
  const { operatingSystem, osVersion } = await Device.getInfo()
  return operatingSystem === 'android' && Number.parseInt(osVersion, 10) <= LAST_ANDROID_WITHOUT_PERMISSION
}

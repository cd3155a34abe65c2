import { Device } from '@capacitor/device'
import { isStandalone } from '../platform/platform'
import { getAddressLanguage } from './getAddressLanguage'
import { normalizeLanguage } from './normalizeLanguage'

async function readDeviceLanguage(): Promise<string> {
  const { value: code } = await Device.getLanguageCode()
  // The code alone doesn't tell which script a Chinese phone uses.
  return code === 'zh' ? (await Device.getLanguageTag()).value : code
}

/** The phone's language; elsewhere the one that the page's address asks for. */
export const getLanguage = async (): Promise<string> =>
  normalizeLanguage(isStandalone ? await readDeviceLanguage() : getAddressLanguage())

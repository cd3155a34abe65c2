import { Device } from '@capacitor/device'
import { isStandalone } from '../platform/platform'
import { getAddressLanguage } from './getAddressLanguage'

/** The phone's language; elsewhere the one that the page's address asks for. */
export const getLanguage = async (): Promise<string> =>
  isStandalone ? (await Device.getLanguageCode()).value : getAddressLanguage()

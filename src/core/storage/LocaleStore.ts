import { DEFAULT_LANGUAGE } from '../config/build'
import { BaseStorage } from './BaseStorage'

class LocaleStorage extends BaseStorage<{ deviceLanguageCode: string }> {
  getDeviceLanguageCode = () => this.get('deviceLanguageCode')
  setDeviceLanguageCode = (code: string) => this.set('deviceLanguageCode', code)
}

/** The language that the device or the address asked for at the last start. */
export const LocaleStore = new LocaleStorage('LocaleStore', { deviceLanguageCode: DEFAULT_LANGUAGE })

import { WebPlugin } from '@capacitor/core'
import type { RegionPlugin } from './Region'

export class RegionWeb extends WebPlugin implements RegionPlugin {
  /** The browser's locale gives the region only in the form "en-US". "Hant" in "zh-Hant" is a script. */
  async getDeviceRegion() {
    const { locale } = new Intl.DateTimeFormat().resolvedOptions()
    return { region: /^\w+-([A-Z]{2}|\d{3})$/.exec(locale)?.[1] ?? '' }
  }
}

import { WebPlugin } from '@capacitor/core'
import type { RegionPlugin } from './Region'

export class RegionWeb extends WebPlugin implements RegionPlugin {
  /** The browser's locale tells the region when it consists of a language and a region, such as "en-US". */
  async getDeviceRegion() {
    const parts = new Intl.DateTimeFormat().resolvedOptions().locale.split('-')
    return { region: (parts.length === 2 && parts[1]) || '' }
  }
}

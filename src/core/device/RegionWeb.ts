import { WebPlugin } from '@capacitor/core'
import type { RegionPlugin } from './Region'

export class RegionWeb extends WebPlugin implements RegionPlugin {
  /** The browser's locale tells the region only when it has the form "en-US". */
  async getDeviceRegion() {
    const parts = new Intl.DateTimeFormat().resolvedOptions().locale.split('-')
    return { region: (parts.length === 2 && parts[1]) || '' }
  }
}

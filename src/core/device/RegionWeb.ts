import { WebPlugin } from '@capacitor/core'
import type { RegionPlugin } from './Region'

export class RegionWeb extends WebPlugin implements RegionPlugin {
  /** Only a tag of language and region, such as "en-US", tells it. */
  async getDeviceRegion() {
    const parts = new Intl.DateTimeFormat().resolvedOptions().locale.split('-')
    return { region: (parts.length === 2 && parts[1]) || '' }
  }
}

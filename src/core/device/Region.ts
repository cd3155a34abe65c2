import { registerPlugin } from '@capacitor/core'

export interface RegionPlugin {
  /** A region code such as "US", or an empty string if the device does not say. */
  getDeviceRegion(): Promise<{ region: string }>
}

export const Region = registerPlugin<RegionPlugin>('Region', {
  web: async () => {
    const { RegionWeb } = await import('./RegionWeb')
    return new RegionWeb()
  },
})

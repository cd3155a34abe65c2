import type { Phone } from '../Phone'

export const Region = ({ state }: Phone) => ({
  getDeviceRegion: () => ({ region: state.region }),
})

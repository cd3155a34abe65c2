import type { Phone } from '../Phone'

export const Navigation = ({ state }: Phone) => ({
  getInstalledApps: () => ({ apps: state.navigationApps }),
  navigate: () => {},
})

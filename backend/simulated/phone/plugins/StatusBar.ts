import type { StatusBarPlugin } from '@capacitor/status-bar'
import type { Simulated } from '../Phone'

export const StatusBar = () =>
  ({
    setStyle: () => {},
    show: () => {},
    hide: () => {},
  }) satisfies Simulated<StatusBarPlugin>

import type { StatusBarPlugin } from '@capacitor/status-bar'
import type { Played } from '../Phone'

export const StatusBar = () =>
  ({
    setStyle: () => {},
    show: () => {},
    hide: () => {},
  }) satisfies Played<StatusBarPlugin>

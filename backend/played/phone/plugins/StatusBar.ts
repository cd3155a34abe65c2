import type { StatusBarPlugin } from '@capacitor/status-bar'
import type { Played } from '../Phone'

export const StatusBar = () =>
  ({
    setStyle: () => {},
    setBackgroundColor: () => {},
    setOverlaysWebView: () => {},
    show: () => {},
    hide: () => {},
  }) satisfies Played<StatusBarPlugin>

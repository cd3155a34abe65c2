import type { Phone } from './Phone'
import { App } from './plugins/App'
import { AppsFlyerPlugin } from './plugins/AppsFlyerPlugin'
import { BackgroundGeolocation } from './plugins/BackgroundGeolocation'
import { Camera } from './plugins/Camera'
import { CapacitorUpdater } from './plugins/CapacitorUpdater'
import { Clipboard } from './plugins/Clipboard'
import { Device } from './plugins/Device'
import { Dialog } from './plugins/Dialog'
import { ExternalUpload } from './plugins/ExternalUpload'
import { Filesystem } from './plugins/Filesystem'
import { Geolocation } from './plugins/Geolocation'
import { Haptics } from './plugins/Haptics'
import { ImageShare } from './plugins/ImageShare'
import { Keyboard } from './plugins/Keyboard'
import { LocalNotifications } from './plugins/LocalNotifications'
import { NativeGeocoder } from './plugins/NativeGeocoder'
import { Navigation } from './plugins/Navigation'
import { Network } from './plugins/Network'
import { Nfc } from './plugins/Nfc'
import { OAuth } from './plugins/OAuth'
import { Preferences } from './plugins/Preferences'
import { QuillmarBackgroundLocation } from './plugins/QuillmarBackgroundLocation'
import { QuillmarPushNotifications } from './plugins/QuillmarPushNotifications'
import { Region } from './plugins/Region'
import { Share } from './plugins/Share'
import { SharedLogin } from './plugins/SharedLogin'
import { SplashScreen } from './plugins/SplashScreen'
import { StatusBar } from './plugins/StatusBar'
import { TextZoom } from './plugins/TextZoom'

/**
 * Each plugin of the phone, under the name by which the app registers it: a function that takes the phone and
 * gives a record of methods. What stands in no record fails in the app as it does on a real phone.
 *
 * Each does what the real one does, also where that is a nuisance, such as a question or a leave from the app. So read
 * its Java and Swift first: they are in `node_modules`.
 */
export const PLUGINS = {
  App,
  AppsFlyerPlugin,
  BackgroundGeolocation,
  Camera,
  CapacitorUpdater,
  Clipboard,
  Device,
  Dialog,
  ExternalUpload,
  Filesystem,
  Geolocation,
  Haptics,
  ImageShare,
  Keyboard,
  LocalNotifications,
  NativeGeocoder,
  Navigation,
  Network,
  Nfc,
  OAuth,
  Preferences,
  QuillmarBackgroundLocation,
  QuillmarPushNotifications,
  Region,
  Share,
  SharedLogin,
  SplashScreen,
  StatusBar,
  TextZoom,
} satisfies Record<string, (phone: Phone) => object>

export type SimulatedPlugin = keyof typeof PLUGINS

/** Such as "Share.share". */
export type SimulatedMethod = {
  [Plugin in SimulatedPlugin]: `${Plugin}.${keyof ReturnType<(typeof PLUGINS)[Plugin]> & string}`
}[SimulatedPlugin]

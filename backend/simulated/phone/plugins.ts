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
 * The phone's plugins, under the names by which the app registers them. Each is a function that takes the phone and
 * returns a record of methods. Methods that are not in it fail in the app as they do on a real phone.
 *
 * Each plugin does what the real one does, even if that is a nuisance, such as asking a question or leaving the app. So
 * read its Java and Swift code first, which is in `node_modules`.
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

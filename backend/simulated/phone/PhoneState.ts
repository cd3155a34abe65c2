import type { BundleInfo } from '@capgo/capacitor-updater'
import type { ArrangedAnswer } from '../arrangedAnswer'
import type { WatchedGeofence } from './background/geofences'
import type { PhoneEvents, PhoneNotification } from './PhoneEvents'
import type { SimulatedMethod, SimulatedPlugin } from './plugins'

export type Permission =
  | 'camera'
  | 'photos'
  | 'geolocation'
  /** Without it, the phone reports only an approximate position. */
  | 'preciseLocation'
  | 'notifications'
  | 'backgroundLocation'

export interface ScheduledNotification {
  notification: PhoneNotification
  /** In epoch milliseconds. */
  at: number
}

/** Everything that can be arranged about the phone, at its start and later. */
export interface PhoneState {
  permissions: Record<Permission, 'prompt' | 'granted' | 'denied'>
  /** What the person answers when the system asks for a permission. */
  consent: 'granted' | 'denied'
  /** Null if the phone finds no position. */
  position: { latitude: number; longitude: number; accuracy: number } | null

  /** A language tag such as "pt-BR". */
  language: string
  region: string
  deviceId: string
  appVersion: string
  /** The text size that the person has chosen in the system, as a factor. */
  textZoom: number

  isActive: boolean
  /** The link that has started the app. */
  launchUrl: string | null
  /** The backend's notification that has started the app. */
  launchNotification: PhoneNotification | null
  /** Events that the app has not listened to yet. They outlive the page, which an update may replace. */
  waitingEvents: { event: keyof PhoneEvents; data: unknown }[]
  connectionType: 'wifi' | 'cellular' | 'none'
  /** In pixels; 0 while the keyboard is hidden. It also changes with the focus. */
  keyboardHeight: number

  /** What the phone needs to talk to the backend while the app is in the background. */
  backgroundSession: { token: string; backendUrl: string } | null
  /** Whether the phone watches its geofences. */
  isListeningToPosition: boolean
  geofences: readonly WatchedGeofence[]
  /** Whether the person wants to be reminded to check in. */
  meetupCheckInNotifications: boolean
  /** The phone's notifications, the newest one first. */
  notifications: PhoneNotification[]
  /** Notifications that the app has scheduled for later. */
  scheduledNotifications: ScheduledNotification[]
  /** Whether the phone itself tells the backend where it is. */
  isSharingPosition: boolean
  /** The ids of everything that follows the phone in the background. They outlive the page that has started them. */
  backgroundWatchers: string[]

  clipboard: string
  /** What the person does with a share sheet, a camera or a dialog. */
  choice: 'confirm' | 'cancel'
  /** The size of the photo that the camera takes. */
  photo: 'small' | 'huge'
  /** The result of a sign-in with Google, Facebook or Apple. */
  signIn: 'code' | 'cancel' | 'error'
  /** The person who signs in there: the id of a made-up one, or any other id for a new account. Empty for Ada. */
  signInAs: string
  /** The login that one of the maker's games has left on the phone. */
  sharedLogin: 'none' | 'known' | 'new' | 'unknown game'
  navigationApps: { id: string; name: string }[]
  /** Web bundles that the app has downloaded. */
  bundles: BundleInfo[]
  /** The ids of the bundle that runs, and of the latest one that has started without a failure. */
  currentBundle: string
  goodBundle: string
  /** The latest bundle that failed to start. The app clears it by asking for it. */
  failedBundle: BundleInfo | null

  preferences: Record<string, string>
  /** Text or base64 by address. */
  files: Record<string, string>

  answers: Partial<Record<SimulatedMethod, ArrangedAnswer>>
  /** Plugins that this build of the app lacks. Read when the phone starts. */
  missingPlugins: SimulatedPlugin[]
}

/** The state of a new phone. */
export const createPhoneState = (): PhoneState => ({
  permissions: {
    camera: 'prompt',
    photos: 'prompt',
    geolocation: 'prompt',
    preciseLocation: 'granted',
    notifications: 'prompt',
    backgroundLocation: 'prompt',
  },
  consent: 'granted',
  position: { latitude: 52.3676, longitude: 4.9041, accuracy: 12 },
  language: 'en-US',
  region: 'US',
  deviceId: 'simulated-phone',
  appVersion: '2.0.0',
  textZoom: 1,
  isActive: true,
  launchUrl: null,
  launchNotification: null,
  waitingEvents: [],
  connectionType: 'wifi',
  keyboardHeight: 0,
  backgroundSession: null,
  isListeningToPosition: false,
  geofences: [],
  meetupCheckInNotifications: true,
  notifications: [],
  scheduledNotifications: [],
  isSharingPosition: false,
  backgroundWatchers: [],
  clipboard: '',
  choice: 'confirm',
  photo: 'small',
  signIn: 'code',
  signInAs: '',
  sharedLogin: 'none',
  navigationApps: [
    { id: 'maps', name: 'Maps' },
    { id: 'wayfarer', name: 'Wayfarer' },
  ],
  bundles: [],
  currentBundle: 'builtin',
  goodBundle: 'builtin',
  failedBundle: null,
  preferences: {},
  files: {},
  answers: {},
  missingPlugins: [],
})

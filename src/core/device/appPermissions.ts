import { isAndroid, isPlainWeb } from '../platform/platform'
import { logError } from '../reporting/logError'
import { type PermissionKind, PermissionStore } from '../storage/PermissionStore'
import { delay } from '../time/timeout'
import type { AppPermissions } from './AppPermissionContext'
import { EmbeddablePlugins } from './EmbeddablePlugins'
import { type AppPermissionState, mayAsk, toAnswer, toGeolocationState, toState } from './permissionRules'
import { QuillmarPushNotifications } from './QuillmarPushNotifications'

interface SystemPermission {
  read(): Promise<AppPermissionState>
  /** Makes the system ask the person. What they chose is read afterwards. */
  ask(): Promise<unknown>
  reportFailedAsk(error: unknown): void
}

const { Camera, Geolocation } = EmbeddablePlugins

const DECISION_CHECK_MS = 250

/** Otherwise, Android would only ask for the approximate location, which can be kilometres off. */
const PRECISE = isAndroid ? { enableHighAccuracy: true } : undefined

/** The phone's location is switched off. Android asks people to switch it on whenever the app requests a position. */
const isLocationOff = (error: { code?: string }) => isAndroid && error.code === 'OS-PLUG-GLOC-0007'

const readGeolocation = async () => toGeolocationState(await Geolocation.checkPermissions())

/**
 * Requesting a position makes the system ask. Finding one can take long, so this ends when the permission changes.
 * While the phone's location is switched off, the permission can't be read, and the system asks to switch it on.
 */
async function askForGeolocation(): Promise<void> {
  const read = () => readGeolocation().catch(() => undefined)
  const undecided = [undefined, 'prompt', await read()]
  let isOver = false
  const decide = async () => {
    do await delay(DECISION_CHECK_MS)
    while (!isOver && undecided.includes(await read()))
  }
  await Promise.race([Geolocation.getCurrentPosition(PRECISE), decide()]).finally(() => {
    isOver = true
  })
}

/** A browser asks when the camera is first used. */
async function askBrowserForCamera(): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: true })
  for (const track of stream.getTracks()) track.stop()
}

const SYSTEM_PERMISSIONS: Record<PermissionKind, SystemPermission> = {
  camera: {
    read: async () => toState((await Camera.checkPermissions()).camera),
    ask: () => (isPlainWeb ? askBrowserForCamera() : Camera.requestPermissions({ permissions: ['camera'] })),
    reportFailedAsk: (error) =>
      logError('Camera.requestPermissions', 'promptForCameraAccess', 'camera', error),
  },
  geolocation: {
    read: readGeolocation,
    ask: askForGeolocation,
    reportFailedAsk: (error) =>
      logError('Geolocation.getCurrentPosition', 'promptForGeolocationAccess', 'geolocation', error),
  },
  notifications: {
    read: async () => toState((await QuillmarPushNotifications.checkPermissions()).receive),
    ask: () => QuillmarPushNotifications.requestPermissions(),
    reportFailedAsk: (error) => console.error(error),
  },
}

export const appPermissions: AppPermissions = {
  async getPermissionState(kind, force = false) {
    if (!force && PermissionStore.get(kind) === false) return 'prompt'
    try {
      return await SYSTEM_PERMISSIONS[kind].read()
    } catch (error) {
      logError('getPermissionState', 'getPermissionState', 'AppPermissionProvider', error)
      return 'denied'
    }
  },

  async hasPermission(kind, force) {
    return (await appPermissions.getPermissionState(kind, force)) === 'granted'
  },

  async requestPermission(kind) {
    const permission = SYSTEM_PERMISSIONS[kind]
    if (!permission) {
      console.error(`Requesting for permission ${kind} not implemented!`)
      return 'denied'
    }
    // Read before the first `await`: a second request at the same time would find "asked" stored and be refused.
    const askedBefore = PermissionStore.get(kind) === true
    const readState = () =>
      permission.read().catch((error): AppPermissionState => (isLocationOff(error) ? 'prompt' : 'denied'))

    const state = await readState()
    if (!mayAsk(state, askedBefore)) return toAnswer(state)
    PermissionStore.set(kind, true)
    await permission.ask().catch(permission.reportFailedAsk)
    return toAnswer(await readState())
  },
}

import { IS_DEBUG_BUILD } from '../config/build'
import { forwardConsole } from './forwardConsole'
import type { HostApp, HostPluginMethod, HostPlugins } from './hostWindow'
import { reportHistory } from './reportHistory'
import { type BridgeParameters, sendBridgeMessage } from './sendBridgeMessage'

interface InteropKind {
  initialize(): void
  app: HostApp
  plugins: HostPlugins
}

const tell = (action: string, parameters?: object, promiseId?: string): false => {
  sendBridgeMessage(action, promiseId, parameters as BridgeParameters)
  return false
}

const ask =
  (action: string): HostPluginMethod =>
  (promiseId) =>
    sendBridgeMessage(action, promiseId)

/** Texts are encoded, so that "100%25" reaches the host unchanged. Slashes are kept, and with them plain file paths. */
const askWith =
  (action: string): HostPluginMethod =>
  (promiseId, parameters = {}) => {
    const encoded = Object.entries(parameters).map(([name, value]) => [
      name,
      typeof value === 'string' ? encodeURI(value) : value,
    ])
    sendBridgeMessage(action, promiseId, Object.fromEntries(encoded))
  }

/** Game clients that listen to messages, but install no bridge objects themselves. */
const unity: InteropKind = {
  initialize() {
    if (IS_DEBUG_BUILD) forwardConsole()
    reportHistory()
  },

  app: {
    logout: () => tell('logout'),
    reload: () => tell('reload'),
    openAppSettings: () => tell('openAppSettings'),
    getAvatarImage: (promiseId, request) => tell('getAvatarImage', request, promiseId),
    onUserBlocked: (playerId) => tell('onUserBlocked', { playerId }),
    embedViewFriend: (playerId, partyId) => tell('embedViewFriend', { playerId, partyId }),
    backToMap: () => tell('backToMap'),
  },

  plugins: {
    PushNotifications: {
      checkPermissions: ask('PushNotifications.checkPermissions'),
      requestPermissions: ask('PushNotifications.requestPermissions'),
    },
    Camera: {
      checkPermissions: ask('Camera.checkPermissions'),
      requestPermissions: ask('Camera.requestPermissions'),
    },
    Geolocation: {
      checkPermissions: ask('Geolocation.checkPermissions'),
      getCurrentPosition: askWith('Geolocation.getCurrentPosition'),
    },
    Clipboard: { write: askWith('Clipboard.write') },
    Filesystem: {
      getUri: askWith('Filesystem.getUri'),
      readFile: askWith('Filesystem.readFile'),
      stat: askWith('Filesystem.stat'),
    },
    RegionalChat: { requestCurrentRegion: ask('RegionalChat.requestCurrentRegion') },
    EmbedUpload: {
      initiateUpload: askWith('EmbedUpload.initiateUpload'),
      uploadFile: askWith('EmbedUpload.uploadFile'),
      getFilePreviewUrl: askWith('EmbedUpload.getFilePreviewUrl'),
    },
  },
}

/** Hosts for which the page installs the bridge objects, by the interop type in the address that they open. */
export const INTEROP_KINDS: ReadonlyMap<string, InteropKind> = new Map([['unity', unity]])

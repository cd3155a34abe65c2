import type { EventEmitter } from '../events/EventEmitter'
import type { AvatarImageRequest } from './AvatarImage'

/** What a host does for the app. False means that the host acts, true that the caller must act itself. */
export interface HostApp {
  logout(): boolean
  reload(): boolean
  openAppSettings(): boolean
  getAvatarImage(promiseId: string, request: AvatarImageRequest): boolean
  /** Ids of players and parties come percent-encoded. */
  onUserBlocked(playerId: string): boolean
  embedViewFriend(playerId: string, partyId: string): boolean
  backToMap(): boolean
}

/** A device function of the host. It answers through the resolver, under the promise id. */
export type HostPluginMethod = (promiseId: string, parameters?: object) => void

export type HostPlugins = Record<string, Record<string, HostPluginMethod | undefined> | undefined>

declare global {
  interface Window {
    __QUILLMAR_APP_INTEROP__?: Partial<HostApp>
    __QUILLMAR_PLUGIN_INTEROP__?: HostPlugins
    __QUILLMAR_INTEROP_RESOLVER__?: {
      resolve(promiseId: string, data?: unknown): boolean
      reject(promiseId: string, error?: unknown): boolean
    }
    __QUILLMAR_ACTION_DISPATCHER__?: EventEmitter
    __QUILLMAR_ANDROID_BRIDGE__?: { notify(url: string): void }
    webkit?: { messageHandlers?: Record<string, { postMessage(message: unknown): void } | undefined> }
    /** The console as it was before its calls were forwarded to the host. */
    originalConsole?: Console
    /** Read by the phone runtime when its module is evaluated. */
    CapacitorCustomPlatform?: { name: string; plugins: object }
  }
}

import { EventEmitter } from '../events/EventEmitter'
import { logError } from '../reporting/logError'
import type { AvatarImage, AvatarImageRequest } from './AvatarImage'
import { asyncInteropCall } from './asyncInteropCall'
import type { HostApp } from './hostWindow'

type Listener = () => void

const logoutListeners = new EventEmitter()

const tellHost = <Method extends Exclude<keyof HostApp, 'getAvatarImage'>>(
  method: Method,
  ...args: Parameters<HostApp[Method]>
): boolean => {
  const host = window.__QUILLMAR_APP_INTEROP__
  const act = host?.[method]
  return act ? Reflect.apply(act, host, args) : true
}

const isAvatarImageResponse = (answer: unknown): boolean =>
  (answer as AvatarImage).imageDataUrl.startsWith('data:')

/**
 * What the app asks of the host game around it. False means that the host acts; true means that there is no host to do
 * it, so the caller has to act itself.
 */
export const AppInterop = {
  /** Leaves the app for the game. The listeners are called first, while the page still runs, and can't stop it. */
  logout(): boolean {
    try {
      logoutListeners.dispatch('logout')
    } catch (error) {
      logError('logout', 'logout', 'AppInterop', error)
    }
    return tellHost('logout')
  },
  addLogoutListener: (listener: Listener): void => logoutListeners.on('logout', listener),
  removeLogoutListener: (listener: Listener): void => logoutListeners.off('logout', listener),

  reload: () => tellHost('reload'),
  openAppSettings: () => tellHost('openAppSettings'),
  /** Ids of players and parties are handed over percent-encoded, here and below. */
  onUserBlocked: (playerId: string) => tellHost('onUserBlocked', playerId),
  embedViewFriend: (playerId: string, partyId: string) => tellHost('embedViewFriend', playerId, partyId),
  backToMap: () => tellHost('backToMap'),

  getAvatarImage(request: AvatarImageRequest): Promise<AvatarImage> {
    const host = window.__QUILLMAR_APP_INTEROP__
    if (!host?.getAvatarImage) return Promise.reject('App async method not implemented: getAvatarImage')
    return asyncInteropCall(
      'getAvatarImage',
      (promiseId) => host.getAvatarImage?.(promiseId, request),
      isAvatarImageResponse,
    )
  },
}

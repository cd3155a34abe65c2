import { createContext, useContext } from 'react'
import type { PermissionKind } from '../storage/PermissionStore'
import type { AppPermissionState, PermissionAnswer } from './permissionRules'

/** Every operation resolves; a failure counts as refused. */
export interface AppPermissions {
  /**
   * Resolves to "prompt" without asking the system if the app has never asked the person, unless `force` is set. Until
   * it resolves, the state is unknown: a component that shows it must not take `undefined` for "granted".
   */
  getPermissionState(kind: PermissionKind, force?: boolean): Promise<AppPermissionState>
  /** Whether `getPermissionState` resolves to "granted". */
  hasPermission(kind: PermissionKind, force?: boolean): Promise<boolean>
  /** Asks the person, if the system still lets the app ask. */
  requestPermission(kind: PermissionKind): Promise<PermissionAnswer>
}

export const AppPermissionContext = createContext<AppPermissions>({
  getPermissionState: async () => 'denied',
  hasPermission: async () => false,
  requestPermission: async () => 'denied',
})

/** What the person allows the app to use: camera, location and notifications. */
export const useAppPermissions = (): AppPermissions => useContext(AppPermissionContext)

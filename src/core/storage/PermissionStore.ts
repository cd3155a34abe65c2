import { BaseStorage } from './BaseStorage'

export const PermissionKind = {
  geolocation: 'geolocation',
  notifications: 'notifications',
  camera: 'camera',
} as const

export type PermissionKind = keyof typeof PermissionKind

/** For each permission: whether the app has ever asked the system for it. */
export const PermissionStore = new BaseStorage<Record<PermissionKind, boolean>>('PermissionStore', {
  geolocation: false,
  notifications: false,
  camera: false,
})

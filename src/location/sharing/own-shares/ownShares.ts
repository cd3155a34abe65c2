import { partition, uniqBy } from 'es-toolkit'
import { TimeMs } from '@/core/time/TimeMs'
import { cancelExpiryNotification, scheduleExpiryNotification } from './expiryNotification'
import { type OwnShare, UserLocationStore } from './UserLocationStore'

const LOCATION_SHARE_ACCELERATION_MS = TimeMs.HOUR

/** Includes the shares that another tab has started. Otherwise, logging out in this one would leave them running. */
function getShares(): readonly OwnShare[] {
  const stored = UserLocationStore.readStored().shares ?? []
  return uniqBy([...(UserLocationStore.get('shares') ?? []), ...stored], ({ id }) => id)
}

/** `set` alone would merge the list with the previous one. */
function replaceShares(shares: readonly OwnShare[]): void {
  UserLocationStore.remove('shares')
  UserLocationStore.set('shares', shares)
}

/**
 * Records that others can follow the person. For an hour, this device then often reports where they are. Only the last
 * share to end has a notification: until then, others can still see them.
 */
export function addOwnShare(share: Omit<OwnShare, 'expiresAt'>): void {
  const others = getShares().filter(({ id }) => id !== share.id)
  const last = { ...share, expiresAt: Date.now() + LOCATION_SHARE_ACCELERATION_MS }
  replaceShares([...others, last])
  for (const { id } of others) cancelExpiryNotification(id)
  scheduleExpiryNotification(last)
}

/**
 * Call this whenever a share ends: when its time is up, its owner stops it, or they log out or switch accounts. While
 * any share is left, this device keeps reporting where the person is. Ends all of them by default. Returns those that
 * have ended.
 */
export function removeOwnShares(isMeant: (share: OwnShare) => boolean = () => true): readonly OwnShare[] {
  const [ended, others] = partition(getShares(), isMeant)
  if (!ended.length) return []
  replaceShares(others)
  // If its time is up, the notification shows. The backend's clock may be a little ahead.
  const isEarly = ({ expiresAt }: OwnShare) => expiresAt - Date.now() > TimeMs.MINUTE
  for (const { id } of ended.filter(isEarly)) cancelExpiryNotification(id)
  const last = others.at(-1)
  if (last) scheduleExpiryNotification(last)
  return ended
}

/** Removes the shares whose hour has passed. A phone's timers may sleep while the app is in the background. */
export const removeExpiredShares = () => removeOwnShares(({ expiresAt }) => expiresAt <= Date.now())

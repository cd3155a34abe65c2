import { partition, uniqBy } from 'es-toolkit'
import type { Translate } from '@/core/i18n/useTranslation'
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

/** Records that others can follow the person. For an hour, this device then often reports where they are. */
export function addOwnShare(share: Pick<OwnShare, 'id' | 'userId'>, t: Translate): void {
  const others = getShares().filter(({ id }) => id !== share.id)
  replaceShares([...others, { ...share, expiresAt: Date.now() + LOCATION_SHARE_ACCELERATION_MS }])
  scheduleExpiryNotification(share.id, t)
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
  return ended
}

/** Removes the shares whose hour has passed. A phone's timers may sleep while the app is in the background. */
export const removeExpiredShares = () => removeOwnShares(({ expiresAt }) => expiresAt <= Date.now())

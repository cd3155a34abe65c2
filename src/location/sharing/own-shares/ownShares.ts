import { partition, uniqBy } from 'es-toolkit'
import type { Translate } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'
import { cancelExpiryNotification, scheduleExpiryNotification } from './expiryNotification'
import { type OwnShare, UserLocationStore } from './UserLocationStore'

const LOCATION_SHARE_ACCELERATION_MS = TimeMs.HOUR

/** Also those that another tab has begun, or a log-out in this one would leave them running. */
function getShares(): readonly OwnShare[] {
  const stored = UserLocationStore.readStored().shares ?? []
  return uniqBy([...(UserLocationStore.get('shares') ?? []), ...stored], ({ id }) => id)
}

/** `set` alone would merge the list with the former one. */
function replaceShares(shares: readonly OwnShare[]): void {
  UserLocationStore.remove('shares')
  UserLocationStore.set('shares', shares)
}

/** Others follow the person from now on, so for an hour this device often tells where they are. */
export function addOwnShare(share: Pick<OwnShare, 'id' | 'userId'>, t: Translate): void {
  const others = getShares().filter(({ id }) => id !== share.id)
  replaceShares([...others, { ...share, expiresAt: Date.now() + LOCATION_SHARE_ACCELERATION_MS }])
  scheduleExpiryNotification(share.id, t)
}

/**
 * However a share ends, be it by its time, its owner, a log-out or another account, this device hears of it here: while
 * any is left, it goes on telling where the person is. By default, all end. Gives those that have ended.
 */
export function removeOwnShares(isMeant: (share: OwnShare) => boolean = () => true): readonly OwnShare[] {
  const [ended, others] = partition(getShares(), isMeant)
  if (!ended.length) return []
  replaceShares(others)
  // At its time, the notification shows. The backend's clock may be a little ahead.
  const isEarly = ({ expiresAt }: OwnShare) => expiresAt - Date.now() > TimeMs.MINUTE
  for (const { id } of ended.filter(isEarly)) cancelExpiryNotification(id)
  return ended
}

/** Those whose hour has passed. A phone's timers may sleep while the app is in the background. */
export const removeExpiredShares = () => removeOwnShares(({ expiresAt }) => expiresAt <= Date.now())

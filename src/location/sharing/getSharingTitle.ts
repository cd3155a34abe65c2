import type { Translate } from '@/core/i18n/useTranslation'

/** Such as "You're sharing your live location with Ada, Bruno", or without the names if `groupName` is empty. */
export function getSharingTitle(t: Translate, isSharing: boolean, groupName = ''): string {
  const key = isSharing ? 'YOURE_SHARING_YOUR_LIVE_LOCATION' : 'SHARE_YOUR_LIVE_LOCATION'
  return groupName ? t(`${key}_WITH_THE_GROUP`, { groupName }) : t(key)
}

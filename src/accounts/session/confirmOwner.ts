import { textsLoaded } from '@/core/i18n/i18n'
import { t } from '@/core/i18n/useTranslation'
import { getOwnerName, type Owner } from './findOwner'

/** Asks by the browser's own question whether to sign in as this person, where the page can't show one of the app's. */
export async function confirmOwner(owner: Owner): Promise<boolean> {
  await textsLoaded
  return window.confirm(`${t('LINK_SIGNS_IN_AS')} ${getOwnerName(owner)}\n\n${t('LINK_SIGNS_IN_WARNING')}`)
}

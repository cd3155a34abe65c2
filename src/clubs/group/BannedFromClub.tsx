import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { ErrorToastOnMount } from '@/ui/toasts/ErrorToastOnMount'
import { useClubsPageState } from '../current/ClubsPageStateContext'

/** Leads somebody away from a group that has banned them, as soon as they come to it. */
export function BannedFromClub({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  const { isActivePage } = useQuillmarPage()
  const { removeClub } = useClubsPageState()
  const leave = useEffectEvent(() => removeClub(clubId))
  useEffect(() => {
    if (isActivePage) leave()
  }, [isActivePage])
  return isActivePage && <ErrorToastOnMount message={t('CANNOT_JOIN_GROUP_WITH_BANNED_USERS')} />
}

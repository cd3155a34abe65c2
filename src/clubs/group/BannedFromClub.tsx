import { useEffect, useEffectEvent, useState } from 'react'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { ErrorToastOnMount } from '@/ui/toasts/ErrorToastOnMount'
import { useClubsPageState } from '../current/ClubsPageStateContext'

/** Leads somebody away from a group that has banned them, as soon as they come to it. */
export function BannedFromClub({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  const { isActivePage } = useQuillmarPage()
  const { removeClub } = useClubsPageState()
  const refresh = useRefresh()
  const [isSure, setIsSure] = useState(false)
  // The store may only know of an earlier ban. If the group has let them in again, this is gone by the next effect.
  useEffect(() => void refresh({ force: false }).then(() => setIsSure(true)), [refresh])
  const isRefused = isSure && isActivePage
  const leave = useEffectEvent(() => removeClub(clubId))
  useEffect(() => {
    if (isRefused) leave()
  }, [isRefused])
  return isRefused && <ErrorToastOnMount message={t('CANNOT_JOIN_GROUP_WITH_BANNED_USERS')} />
}

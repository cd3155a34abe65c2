import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { TestIds } from '@/ui/test-ids'
import { type ReportableClub, ReportClubDrawer } from './ReportClubDrawer'

/** The button by which a person reports a club. */
export function ClubModerationEllipsis(club: ReportableClub) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <UIIconButton
        icon={ellipsis}
        size={20}
        color="dark"
        aria-label={t('MORE_OPTIONS')}
        dataTestId={TestIds.ClubModerationEllipsesId}
        onClick={() => setIsOpen(true)}
      />
      <ReportClubDrawer {...club} isOpen={isOpen} close={() => setIsOpen(false)} />
    </>
  )
}

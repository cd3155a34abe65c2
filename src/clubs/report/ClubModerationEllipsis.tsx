import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestIds } from '@/ui/test-ids'
import type { ReportableClub } from './ReportClubDrawer'

const ReportClubDrawer = lazyPart(() => import('./ReportClubDrawer'))

/** The button for reporting a club. */
export function ClubModerationEllipsis(club: ReportableClub) {
  const { t } = useTranslation()
  const report = useDialog((_, controls) => <ReportClubDrawer {...club} {...controls} />)
  return (
    <>
      <UIIconButton
        icon={ellipsis}
        size={20}
        color="dark"
        aria-label={t('MORE_OPTIONS')}
        dataTestId={TestIds.ClubModerationEllipsesId}
        onClick={() => report.open()}
      />
      {report.dialog}
    </>
  )
}

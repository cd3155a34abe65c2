import { useContext, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { IsInFrontContext } from '@/core/navigation/page/IsInFrontContext'
import { DialogTitleIdContext } from '@/ui/dialogs/DialogTitle'
import { UIDrawer } from '@/ui/drawer/UIDrawer'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { UIPane } from '@/ui/pages/UIPane'
import { useTeamUpDrawer } from './TeamUpContext'

const TeamUp = lazyPart(() => import('./TeamUp'), UIDelayedSpinner)

/** Fractions of the screen's height. */
const SIZES = { initial: 0.9, expanded: 0.9 }

/** The drawer where people find others for a raid. While another page is in front, it waits below that. */
export default function TeamUpDrawer() {
  const { t } = useTranslation()
  const { isTeamUpOpen, initialRaidToHostMapObjectId, hideTeamUp } = useTeamUpDrawer()
  const isInFront = useContext(IsInFrontContext)
  // What it shows stays the same while it closes.
  const [raidToHostId, setRaidToHostId] = useState(initialRaidToHostMapObjectId)
  if (isTeamUpOpen && raidToHostId !== initialRaidToHostMapObjectId)
    setRaidToHostId(initialRaidToHostMapObjectId)
  return (
    <UIDrawer
      isOpen={isTeamUpOpen && isInFront}
      useBinaryStates
      drawerConfig={SIZES}
      onWillCollapse={hideTeamUp}
      enableHardwareBack
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
      close={hideTeamUp}
    >
      <UIPane
        title={t('TEAM_UP')}
        renderHeaderStart={() => <HeaderCloseButton onClick={hideTeamUp} />}
        headerFlat
        respectSafeArea={false}
      >
        {/* The drawer already has its name. */}
        <DialogTitleIdContext value={undefined}>
          <UIErrorBoundary
            renderError={(clearError) => (
              <ErrorPanel
                errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
                reload={clearError}
              />
            )}
          >
            <TeamUp raidToHostId={raidToHostId} />
          </UIErrorBoundary>
        </DialogTitleIdContext>
      </UIPane>
    </UIDrawer>
  )
}

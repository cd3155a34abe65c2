import { useContext } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { IsInFrontContext } from '@/core/navigation/page/IsInFrontContext'
import { UIDrawer } from '@/ui/drawer/UIDrawer'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { useTeamUpDrawer } from './TeamUpContext'

const TeamUp = lazyPart(() => import('./TeamUp'))

/** Shares of the screen's height. */
const SIZES = { initial: 0.9, expanded: 0.9 }

/** Stands over the page on which people find others for a raid. While another page is in front, it waits below that. */
export default function TeamUpDrawer() {
  const { isTeamUpOpen, hideTeamUp } = useTeamUpDrawer()
  const isInFront = useContext(IsInFrontContext)
  return (
    <UIDrawer
      isOpen={isTeamUpOpen && isInFront}
      useBinaryStates
      contentScrollable
      drawerConfig={SIZES}
      onWillCollapse={hideTeamUp}
      enableHardwareBack
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
      close={hideTeamUp}
    >
      {isTeamUpOpen && (
        <UIErrorBoundary>
          <TeamUp />
        </UIErrorBoundary>
      )}
    </UIDrawer>
  )
}

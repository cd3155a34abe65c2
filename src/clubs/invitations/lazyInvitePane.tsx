import { lazyPart } from '@/core/loading/lazyPart'
import { PaneFrame } from '@/ui/pages/PaneFrame'

/** For all screens from which people invite others. Its frame is shown while its code loads. */
export const ClubInvitePane = lazyPart(
  () => import('./ClubInvitePane'),
  () => <PaneFrame title="INVITE_PEOPLE" />,
)

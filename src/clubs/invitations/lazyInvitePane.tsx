import { lazyPart } from '@/core/loading/lazyPart'
import { PaneFrame } from '@/ui/pages/PaneFrame'

/** For all from where people invite others. Its frame shows while its code loads. */
export const ClubInvitePane = lazyPart(
  () => import('./ClubInvitePane'),
  () => <PaneFrame title="INVITE_PEOPLE" />,
)

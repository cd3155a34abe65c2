import { Visibility } from '@/clubs/roles/Visibility'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { getShareSources } from './getShareSources'
import { ShareEventPane } from './ShareEventPane'

/**
 * Shares the meetup. If it belongs to a group, only members can do that. A private one can only be shared where its
 * group can be chosen.
 */
export function EventRendererShareEventPane(dialog: MeetupDialogProps) {
  const { t } = useTranslation()
  const { event, shareEventRecipientSourceOverrides } = useEventRenderer()
  const { showErrorToast } = useToast()
  const findObstacle = (): TextKey | undefined => {
    if (event.club && !event.club.amIMember) return 'MUST_BE_MEMBER_TO_SHARE_MEETUP'
    const sources = getShareSources(
      event.visibility === Visibility.PRIVATE,
      shareEventRecipientSourceOverrides,
    )
    return sources.length ? undefined : 'CANNOT_SHARE_PRIVATE_MEETUPS'
  }
  const obstacle = findObstacle()
  if (!obstacle) return <ShareEventPane {...dialog} />
  const refuse = () => {
    showErrorToast(t(obstacle))
    dialog.close()
    dialog.onDidDismiss()
  }
  return <OnMount onMount={refuse} />
}

import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { ShareEventPane } from './ShareEventPane'

/** Shares the meetup. If it belongs to a group, only members can do that. */
export function EventRendererShareEventPane(dialog: MeetupDialogProps) {
  const { t } = useTranslation()
  const { club } = useEventRenderer().event
  const { showErrorToast } = useToast()
  const refuse = () => {
    showErrorToast(t('MUST_BE_MEMBER_TO_SHARE_MEETUP'))
    dialog.close()
    dialog.onDidDismiss()
  }
  return club && !club.amIMember ? <OnMount onMount={refuse} /> : <ShareEventPane {...dialog} />
}

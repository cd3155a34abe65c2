import { useRelayEnvironment } from 'react-relay'
import { SharePane } from '@/chat/share/lazySharePane'
import type { ShareRecipient } from '@/chat/share/ShareRecipient'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { shareNative } from '@/core/device/shareNative'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { ShareMapObjectMutation } from './ShareMapObjectMutation'
import type { ShareRequest } from './ShareMapObjectPaneContext'

interface Props extends ShareRequest, DialogControls {
  /** Called once it has been sent to a conversation, unless that can't open here. */
  onSent?: () => void
}

/** Sends something on the map to a conversation, or shares its link outside the app. */
export default function MapObjectSharePane({
  mapObjectId,
  externalLinkTitle,
  externalLinkUrl,
  analyticsPayload,
  ...pane
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { trackClientAction } = useAnalytics()
  const track = (actionType: string) => {
    if (analyticsPayload) void trackClientAction(actionType, analyticsPayload)
  }
  const send = async ({ channelId }: ShareRecipient) => {
    track('ShareMapObject')
    try {
      await ShareMapObjectMutation.commit(environment, { channelId, mapObjectId })
    } catch (error) {
      logError('shareMapObject', 'shareMapObject', 'MapObjectSharePane', error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      return false
    }
    entryPointTracker.addEntryPoint(EntryPoint.MAP)
    return true
  }
  const shareOutside = async () => {
    track('ExternalShareMapObject')
    await shareNative(externalLinkTitle, externalLinkTitle, externalLinkUrl).catch(() =>
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')),
    )
  }
  return (
    <SharePane {...pane} send={send} onExternalShare={shareOutside} shareLinkFallback={externalLinkUrl} />
  )
}

import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'
import { useOnReturn } from '@/core/state/useOnReturn'

/** Refreshes the surrounding query at each return to the page, and after a push while the page is in front. */
export function useFreshNotifications(): void {
  const { isInteractive } = useQuillmarPage()
  useOnReturn(isInteractive, useRefreshOnPush(useMyTopicId(), PushJsonAction.NOTIFICATIONS_UPDATED))
}

import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { useOnReturn } from '@/core/state/useOnReturn'
import { useNotificationPush } from './useNotificationPush'

/** Refreshes the query around it at each return to the page, and after a push while the page is in front. */
export function useFreshNotifications(): void {
  const { isInteractive } = useQuillmarPage()
  const update = useTopicRefresh(useMyTopicId())
  useNotificationPush(update)
  useOnReturn(isInteractive, update)
}

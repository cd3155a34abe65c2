import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { useOnReturn } from '@/core/state/useOnReturn'

/** Refreshes the query around it at each return to the page, and after a push while the page is in front. */
export function useFreshNotifications(): void {
  const { isInteractive } = useQuillmarPage()
  const myTopicId = useMyTopicId()
  const update = useTopicRefresh(myTopicId)
  usePush(myTopicId, PushJsonAction.FRIENDS_UPDATED, update)
  useOnReturn(isInteractive, update)
}

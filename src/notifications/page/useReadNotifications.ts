import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useNetworkRecoveries } from '@/core/http/useNetworkRecoveries'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { logError } from '@/core/reporting/logError'
import { ReadNotificationsMutation } from './ReadNotificationsMutation'

interface Reader {
  readonly id: string
  readonly hasUnreadNotifications: boolean
}

/** Marks everything as read whenever something is unread while the page is in front. */
export function useReadNotifications({ id: userId, hasUnreadNotifications }: Reader): void {
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const networkRecoveries = useNetworkRecoveries()
  const isDue = isInteractive && hasUnreadNotifications
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a failure, it tries again when the network is back
  useEffect(() => {
    if (!isDue) return
    ReadNotificationsMutation.commit(environment, { userId }).catch((error) =>
      logError('ReadNotificationsMutation', 'readUserNotifications', 'NotificationsPageMainContent', error),
    )
  }, [environment, userId, isDue, networkRecoveries])
}

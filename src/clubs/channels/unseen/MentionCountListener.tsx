import { useRelayEnvironment } from 'react-relay'
import { commitLocalUpdate } from 'relay-runtime'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { logError } from '@/core/reporting/logError'

const FIELD = 'unreadMentionsCount'

/** Keeps the numbers of mentions right wherever they stand, on the phone's home screen, too. */
export function MentionCountListener() {
  const environment = useRelayEnvironment()
  usePush(useMyTopicId(), PushJsonAction.MENTIONS_UPDATED, (counts) => {
    commitLocalUpdate(environment, (store) => {
      store.get(counts.channelId)?.setValue(counts.channelMentionsCount, FIELD)
      store.getRoot().setValue(counts.unreadMentionsCount, FIELD)
    })
    QuillmarPushNotifications.setBadgeCount({ count: counts.unreadNotificationCount }).catch((error) =>
      logError('setBadgeCount', 'onPush', 'MentionCountListener', error),
    )
  })
  return null
}

import { useRelayEnvironment } from 'react-relay'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'

const FIELD = 'unreadMentionsCount'

/** Keeps the numbers of unread mentions up to date wherever they are shown. */
export function MentionCountListener() {
  const environment = useRelayEnvironment()
  usePush(useMyTopicId(), PushJsonAction.MENTIONS_UPDATED, (counts) =>
    commitPush(environment, [FIELD], (store) => {
      store.get(counts.channelId)?.setValue(counts.channelMentionsCount, FIELD)
      store.getRoot().setValue(counts.unreadMentionsCount, FIELD)
    }),
  )
  return null
}

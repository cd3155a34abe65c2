import { useRelayEnvironment } from 'react-relay'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { addEphemeralChatMember, removeEphemeralChatMember } from './ephemeralChatMembers'

interface Props {
  /** Of the chat, not of its messages. */
  ephemeralChatTopicId: string
  /** The id of the chat itself. */
  channelId: string
  currentUserId: string
  onMemberLeave?: (userId: string) => void
}

/** Shows at once who joins and leaves a place's chat. It has to be inside the chat's query. */
export function EphemeralChatMemberUpdateListener({
  ephemeralChatTopicId,
  channelId,
  currentUserId,
  onMemberLeave,
}: Props) {
  const environment = useRelayEnvironment()
  useTopicRefresh(ephemeralChatTopicId)
  usePush(ephemeralChatTopicId, PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS, (update) => {
    const { userId, name, updateType } = update
    // What the person does themselves is in the answers to their own requests.
    if (update.channelId !== channelId || userId === currentUserId) return
    if (updateType === 'added') return addEphemeralChatMember(environment, channelId, userId, name)
    removeEphemeralChatMember(environment, channelId, userId)
    onMemberLeave?.(userId)
  })
  return null
}

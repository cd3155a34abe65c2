import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'

/** For cards that count who is in the chat of their place. They are asked for again when somebody comes or goes. */
export const useChatMemberUpdates = (chatTopicId: string | null | undefined): void =>
  usePush(chatTopicId, PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS, useTopicRefresh(chatTopicId))

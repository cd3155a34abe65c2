import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'

/** For cards that count who is in the chat of their place. Their data is loaded again when somebody comes or goes. */
export function useChatMemberUpdates(chatTopicId: string | null | undefined): void {
  useRefreshOnPush(chatTopicId, PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS)
}

import type { Environment, RecordSourceProxy } from 'relay-runtime'
import { removeMember } from '../players/ephemeralChatMembers'
import { getCurrentChatId } from './getCurrentChatId'

/** People are in one chat at a time, so joining and leaving wait for each other. */
export const EPHEMERAL_CHAT_TURN = 'ephemeral chat'

/**
 * Takes the person out of the chat in which they were before this answer. That may be another one than when they asked,
 * since an answer to an earlier deed can have come in between.
 */
export function leaveFormerChat(
  environment: Environment,
  store: RecordSourceProxy,
  userId: string,
  chatIdWhenAsked: string | undefined,
  newChatId?: string,
): void {
  // Until the answer has been taken in, the environment's own store still has what was there before.
  const formerId = getCurrentChatId(environment, userId) ?? chatIdWhenAsked
  if (formerId !== newChatId) removeMember(store, formerId, userId)
}

import type { Environment, RecordSourceProxy } from 'relay-runtime'
import { removeMember } from '../players/ephemeralChatMembers'
import { getCurrentChatId } from './getCurrentChatId'

/** People are in one chat at a time, so joining and leaving wait for each other. */
export const EPHEMERAL_CHAT_TURN = 'ephemeral chat'

/**
 * Takes the person out of the chat that they were in before this answer. It may not be the one they were in when they
 * asked, since an answer to an earlier request can have arrived in between.
 */
export function leaveFormerChat(
  environment: Environment,
  store: RecordSourceProxy,
  userId: string,
  chatIdWhenAsked: string | undefined,
  newChatId?: string,
): void {
  // Until the answer has been processed, the environment's own store still has the earlier state.
  const formerId = getCurrentChatId(environment, userId) ?? chatIdWhenAsked
  if (formerId !== newChatId) removeMember(store, formerId, userId)
}

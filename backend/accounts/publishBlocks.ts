import { xor } from 'es-toolkit'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import type { Blocks } from '../users/blocks/blocks'

/** Tells people at once that somebody has blocked or unblocked them. That person's other devices hear of it, too. */
export function publishBlocks(
  { realtime }: BackendData,
  personId: string,
  person: Blocks,
  former: Blocks,
): void {
  const changedIds = xor(person.blockedIds, former.blockedIds)
  if (!changedIds.length) return
  for (const blockedUserId of [personId, ...changedIds]) {
    const topicId = topicOfPerson({ id: blockedUserId })
    realtime.publish(topicId, PushJsonAction.REFRESH_BLOCKED_USERES, { blockedUserId })
  }
}

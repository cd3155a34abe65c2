import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import type { Blocks } from '../users/blocks/blocks'

/** Tells people at once that somebody has blocked them, or does so no more. */
export function publishBlocks({ realtime }: BackendData, person: Blocks, former: Blocks): void {
  const isChanged = (id: string) => person.blockedIds.includes(id) !== former.blockedIds.includes(id)
  for (const blockedUserId of new Set([...person.blockedIds, ...former.blockedIds])) {
    if (!isChanged(blockedUserId)) continue
    const topicId = topicOfPerson({ id: blockedUserId })
    realtime.publish(topicId, PushJsonAction.REFRESH_BLOCKED_USERES, { blockedUserId })
  }
}

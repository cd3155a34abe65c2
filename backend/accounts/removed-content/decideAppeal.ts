import { judgeMessage } from '../../chat/messages/judgeMessage'
import type { BackendData } from '../../subjects'
import { notifyOwner } from './notifyOwner'
import type { RemovedMessage } from './RemovedContent'

/** Ends an appeal. Whatever moderation approves is back, so its owner needs no notice of the removal. */
export function decideAppeal(data: BackendData, contentId: string, isApproved: boolean): void {
  const removed = data.removedContents.find(
    ({ content, hasBeenAppealed }) => hasBeenAppealed && content?.id === contentId,
  )
  if (!removed) throw new Error(`There is no appeal for "${contentId}"`)
  if (isApproved) {
    removed.hasAcknowledged = true
    const { channelId, message } = removed.content as RemovedMessage
    if (channelId) judgeMessage(data, channelId, message, 'allow')
  }
  notifyOwner(data, removed, 'content_violation_appeal_result', {
    appealResult: isApproved ? 'SUCCESS' : 'FAIL',
    punishmentReason: removed.reason,
  })
}

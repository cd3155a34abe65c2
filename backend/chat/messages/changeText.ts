import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import type { BackendData } from '../../subjects'
import { topicsOfChannel } from '../topicsOfChannel'
import { describeMentions } from './describeMentions'
import type { StoredMessage } from './StoredMessage'

interface NewText {
  /** Without formatting. */
  content: string
  markdown: string
  mentionedUserIds?: readonly string[]
  hashtagChannelIds?: readonly string[]
}

/** Changes the text of a message and tells everybody. Returns what has changed. */
export function changeText(
  data: BackendData,
  channelId: string,
  message: StoredMessage,
  { content, markdown, ...mentions }: NewText,
) {
  const metadata = { markdown, ...describeMentions(data, message.senderId, mentions) }
  Object.assign(message, { content, metadata, hasBeenEdited: true })
  const updatedMessage = { id: message.id, content, metadata }
  data.realtime.publish(topicsOfChannel(channelId).topicId, PushJsonAction.EDIT_MESSAGE, {
    editedChatv2MessageId: message.messageId,
    updatedMessage,
  })
  return updatedMessage
}

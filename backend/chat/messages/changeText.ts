import { EVERYONE_MENTION, isSpecialMentionId } from '../../../src/chat/core/message/EVERYONE_MENTION'
import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { findUser } from '../../accounts/accounts'
import type { BackendData } from '../../subjects'
import { topicsOfChannel } from '../topicsOfChannel'
import type { StoredMessage } from './StoredMessage'

interface NewText {
  /** Without formatting. */
  content: string
  markdown: string
  mentionedUserIds?: readonly string[]
  hashtagChannelIds?: readonly string[]
}

const describeMention =
  ({ accounts }: BackendData) =>
  (id: string) => {
    if (isSpecialMentionId(id)) return [EVERYONE_MENTION]
    const user = findUser(accounts, id)
    return user ? [{ id, username: user.username, displayName: user.displayName }] : []
  }

/** Only the author can name a channel, and only one of their own groups. */
const describeHashtag =
  ({ clubs }: BackendData, authorId: string) =>
  (id: string) =>
    clubs
      .filter(({ memberIds }) => memberIds.includes(authorId))
      .flatMap((club) => club.channels.map(({ id, name }) => ({ id, name, channelId: id, clubId: club.id })))
      .filter((channel) => channel.id === id)

/** Gives a message another text and tells everybody. Returns what has changed. */
export function changeText(
  data: BackendData,
  channelId: string,
  message: StoredMessage,
  { content, markdown, mentionedUserIds = [], hashtagChannelIds = [] }: NewText,
) {
  const metadata = {
    markdown,
    mentions: mentionedUserIds.flatMap(describeMention(data)),
    hashtags: hashtagChannelIds.flatMap(describeHashtag(data, message.senderId)),
  }
  Object.assign(message, { content, metadata, hasBeenEdited: true })
  const updatedMessage = { id: message.id, content, metadata }
  data.realtime.publish(topicsOfChannel(channelId).topicId, PushJsonAction.EDIT_MESSAGE, {
    editedChatv2MessageId: message.messageId,
    updatedMessage,
  })
  return updatedMessage
}

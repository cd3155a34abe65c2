import { EVERYONE_MENTION, isSpecialMentionId } from '../../../src/chat/core/message/EVERYONE_MENTION'
import { findUser } from '../../accounts/accounts'
import type { BackendData } from '../../subjects'

interface Mentions {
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

/** Authors can only name channels of their own groups. */
const describeHashtag =
  ({ clubs }: BackendData, authorId: string) =>
  (id: string) =>
    clubs
      .filter(({ memberIds }) => memberIds.includes(authorId))
      .flatMap((club) => club.channels.map(({ id, name }) => ({ id, name, channelId: id, clubId: club.id })))
      .filter((channel) => channel.id === id)

/**
 * Describes the people and channels that a text names, as the backend knows them, whatever the author's client says.
 */
export const describeMentions = (
  data: BackendData,
  authorId: string,
  { mentionedUserIds = [], hashtagChannelIds = [] }: Mentions,
) => ({
  mentions: mentionedUserIds.flatMap(describeMention(data)),
  hashtags: hashtagChannelIds.flatMap(describeHashtag(data, authorId)),
})

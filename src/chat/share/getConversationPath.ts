import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { ChannelType } from '../conversation/ChannelType'
import type { ShareRecipient } from './ShareRecipient'

export const getConversationPath = (
  { channelType, channelId, clubId }: ShareRecipient,
  clubsBaseRoute?: string,
): string =>
  channelType === ChannelType.TEXT
    ? getClubChannelPath(clubId, channelId, clubsBaseRoute)
    : getDmChannelPath(channelId)

import type { ComponentType } from 'react'
import { MessageListItemClubInvitation } from '../../cards/club-invitation/MessageListItemClubInvitation'
import { MessageListItemGameContentShare } from '../../cards/game-content/MessageListItemGameContentShare'
import { MessageListItemObrinthHatchRequest } from '../../cards/hatch-request/MessageListItemObrinthHatchRequest'
import { MessageListItemObrinthHatchRequestAccepted } from '../../cards/hatch-request/MessageListItemObrinthHatchRequestAccepted'
import { MessageListItemObrinthHatchRequestRejected } from '../../cards/hatch-request/MessageListItemObrinthHatchRequestRejected'
import { MessageListItemDMLocationShare } from '../../cards/live-location/MessageListItemDMLocationShare'
import { MessageListItemLocationShare } from '../../cards/live-location/MessageListItemLocationShare'
import { MessageListItemMapObjectShare } from '../../cards/map-object/MessageListItemMapObjectShare'
import { MessageListItemEvent } from '../../cards/meetup/MessageListItemEvent'
import { MessageListItemPinnedNotice } from '../../cards/pinned-notice/MessageListItemPinnedNotice'
import { MessageListItemTeamUpRaidCompleted } from '../../cards/team-up/MessageListItemTeamUpRaidCompleted'
import { MessageListItemTeamUpRaidInvited } from '../../cards/team-up/MessageListItemTeamUpRaidInvited'
import { MessageListItemTeamUpWelcome } from '../../cards/team-up/MessageListItemTeamUpWelcome'
import { MessageListItemMarkdownOfVersion } from '../markdown/MessageListItemMarkdownOfVersion'
import { ChatMessageType } from '../message/ChatMessageType'
import { MessageListItemBot } from './MessageListItemBot'
import { MessageListItemCanned } from './MessageListItemCanned'
import type { MessageItemProps } from './MessageListItemFrame'
import { MessageListItemLocal } from './MessageListItemLocal'
import { MessageListItemLocalError } from './MessageListItemLocalError'
import { MessageListItemSticker } from './MessageListItemSticker'

/** A card of something that was shared is a `lazyPart` inside its frame, so that the sender shows at once. */
const ITEMS: Readonly<Record<ChatMessageType, ComponentType<MessageItemProps>>> = {
  [ChatMessageType.MARKDOWN]: MessageListItemMarkdownOfVersion,
  [ChatMessageType.CANNED]: MessageListItemCanned,
  [ChatMessageType.STICKER]: MessageListItemSticker,
  [ChatMessageType.LOCAL_MESSAGE]: MessageListItemLocal,
  [ChatMessageType.LOCAL_ERROR_MESSAGE]: MessageListItemLocalError,
  [ChatMessageType.BOT_MESSAGE]: MessageListItemBot,
  [ChatMessageType.MAP_OBJECT_SHARE]: MessageListItemMapObjectShare,
  [ChatMessageType.GAME_CONTENT_SHARE]: MessageListItemGameContentShare,
  [ChatMessageType.USER_ACTION]: MessageListItemPinnedNotice,
  [ChatMessageType.MRL_RAID_LOBBY_CHAT_WELCOME]: MessageListItemTeamUpWelcome,
  [ChatMessageType.MRL_RAID_INVITE_RECEIVED]: MessageListItemTeamUpRaidInvited,
  [ChatMessageType.MRL_RAID_COMPLETED]: MessageListItemTeamUpRaidCompleted,
  [ChatMessageType.OBRINTH_HATCH_REQUEST]: MessageListItemObrinthHatchRequest,
  [ChatMessageType.OBRINTH_HATCH_REQUEST_ACCEPTED]: MessageListItemObrinthHatchRequestAccepted,
  [ChatMessageType.OBRINTH_HATCH_REQUEST_REJECTED]: MessageListItemObrinthHatchRequestRejected,
  [ChatMessageType.LOCATION_SHARE]: MessageListItemLocationShare,
  [ChatMessageType.DM_LOCATION_SHARE]: MessageListItemDMLocationShare,
  [ChatMessageType.CLUB_INVITATION]: MessageListItemClubInvitation,
  [ChatMessageType.REMINDER]: MessageListItemEvent,
}

/** The component that draws each type of message. Types that only newer clients know are missing. */
export const MESSAGE_ITEMS: ReadonlyMap<string, ComponentType<MessageItemProps>> = new Map(
  Object.entries(ITEMS),
)

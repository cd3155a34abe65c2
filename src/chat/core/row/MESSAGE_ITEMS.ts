import type { ComponentType } from 'react'
import { MessageListItemGameContentShare } from '../../cards/game-content/MessageListItemGameContentShare'
import { MessageListItemMapObjectShare } from '../../cards/map-object/MessageListItemMapObjectShare'
import { MessageListItemMarkdownOfVersion } from '../markdown/MessageListItemMarkdownOfVersion'
import { ChatMessageType } from '../message/ChatMessageType'
import { MessageListItemBot } from './MessageListItemBot'
import { MessageListItemCanned } from './MessageListItemCanned'
import type { MessageItemProps } from './MessageListItemFrame'
import { MessageListItemLocal } from './MessageListItemLocal'
import { MessageListItemLocalError } from './MessageListItemLocalError'
import { MessageListItemSticker } from './MessageListItemSticker'

/**
 * What draws each type of message. A card of something that was shared is a `lazyPart` inside its frame, so that the
 * sender shows at once. A type that only newer clients know is in no list.
 */
export const MESSAGE_ITEMS: ReadonlyMap<string, ComponentType<MessageItemProps>> = new Map<
  string,
  ComponentType<MessageItemProps>
>([
  [ChatMessageType.MARKDOWN, MessageListItemMarkdownOfVersion],
  [ChatMessageType.CANNED, MessageListItemCanned],
  [ChatMessageType.STICKER, MessageListItemSticker],
  [ChatMessageType.LOCAL_MESSAGE, MessageListItemLocal],
  [ChatMessageType.LOCAL_ERROR_MESSAGE, MessageListItemLocalError],
  [ChatMessageType.BOT_MESSAGE, MessageListItemBot],
  [ChatMessageType.MAP_OBJECT_SHARE, MessageListItemMapObjectShare],
  [ChatMessageType.GAME_CONTENT_SHARE, MessageListItemGameContentShare],
])

import type { Chat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'

/** In the order in which they are offered. */
export type MessageAction = 'copy' | 'react' | 'edit' | 'pin' | 'unpin' | 'delete' | 'report'

/** What can be done with each type of message at all. A type that is missing here has no actions. */
const MESSAGE_ACTIONS_BY_TYPE: Readonly<Record<string, readonly MessageAction[]>> = {
  [ChatMessageType.MARKDOWN]: ['copy', 'react', 'edit', 'pin', 'unpin', 'delete', 'report'],
  [ChatMessageType.GAME_CONTENT_SHARE]: ['react', 'pin', 'unpin', 'delete', 'report'],
  [ChatMessageType.REMINDER]: ['react', 'pin', 'unpin', 'delete'],
  [ChatMessageType.STICKER]: ['react', 'pin', 'unpin', 'delete'],
  [ChatMessageType.CANNED]: ['react', 'pin', 'unpin', 'delete'],
  [ChatMessageType.LOCATION_SHARE]: ['react', 'pin', 'unpin', 'delete'],
  [ChatMessageType.DM_LOCATION_SHARE]: ['react', 'pin', 'unpin', 'delete'],
  [ChatMessageType.CLUB_INVITATION]: ['react', 'pin', 'unpin', 'delete'],
  [ChatMessageType.MAP_OBJECT_SHARE]: ['react', 'delete'],
  [ChatMessageType.OBRINTH_HATCH_REQUEST]: ['react', 'pin', 'unpin'],
  [ChatMessageType.OBRINTH_HATCH_REQUEST_ACCEPTED]: ['react', 'pin', 'unpin'],
  [ChatMessageType.OBRINTH_HATCH_REQUEST_REJECTED]: ['react', 'pin', 'unpin'],
}

type Rights = Pick<
  Chat,
  | 'user'
  | 'canAdminDeleteMessage'
  | 'hasLegalHold'
  | 'enablePinnedMessages'
  | 'isVisitor'
  | 'setMessageToEdit'
>

/** What the signed-in person may do with a message. */
export function getMessageActions(message: ChatMessage, rights: Rights): readonly MessageAction[] {
  const isOwn = message.sender.id === rights.user?.id
  // As long as the server does not have a message, it can only be copied or taken back.
  const hasArrived = message.chatv2MessageId !== undefined
  const isAllowed: Record<MessageAction, boolean> = {
    copy: message.content !== '',
    react: hasArrived && !rights.isVisitor,
    edit: hasArrived && isOwn && rights.setMessageToEdit !== undefined,
    pin: hasArrived && rights.enablePinnedMessages === true && !message.isPinned,
    unpin: hasArrived && rights.enablePinnedMessages === true && message.isPinned === true,
    delete: !rights.hasLegalHold && (isOwn || rights.canAdminDeleteMessage === true),
    report: hasArrived && !isOwn,
  }
  const { messageType } = message
  const possible = Object.hasOwn(MESSAGE_ACTIONS_BY_TYPE, messageType) && MESSAGE_ACTIONS_BY_TYPE[messageType]
  return possible ? possible.filter((action) => isAllowed[action]) : []
}

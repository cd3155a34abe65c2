import { bytes, int32, int64, message, protoMessage, string } from './protoMessage'

/** The kinds of actions that the client understands. */
export const PushMethod = {
  QUILLMAR_JSON_ACTION: 1,
  CHAT_SIGNAL: 121002,
  CHAT_MESSAGE: 121003,
} as const

export const MessageStatus = {
  MESSAGE_STATUS_UNSPECIFIED: 0,
  MESSAGE_STATUS_ACTIVE: 1,
  MESSAGE_STATUS_EDITED: 2,
  MESSAGE_STATUS_DELETED: 3,
  MESSAGE_STATUS_FLAGGED_CONTENT: 4,
  MESSAGE_STATUS_PENDING_REVIEW: 5,
} as const

export const MessageModerationStatus = {
  MESSAGE_MODERATION_STATUS_UNSPECIFIED: 0,
  MESSAGE_MODERATION_STATUS_OK: 1,
  MESSAGE_MODERATION_STATUS_FLAGGED_CONTENT: 2,
  MESSAGE_MODERATION_STATUS_PENDING_REVIEW: 3,
} as const

/** A message has more fields on the wire, which are not used here. */
export const MessageProto = protoMessage('MessageProto', {
  messageId: int64(1),
  /** Whose account has sent it. */
  senderId: string(2),
  /** The message as the chat keeps it: JSON. */
  content: bytes(5),
  status: int32(6),
  moderationStatus: int32(10),
})

/** A new or changed chat message. */
export const PushGatewayMessageProto = protoMessage('PushGatewayMessageProto', {
  messageProto: message(1, MessageProto),
  namespace: string(2),
  topicId: string(3),
})

/** Says that a conversation has changed. */
export const SignalProto = protoMessage('SignalProto', {
  updateTimestampMs: int64(2),
  namespace: string(3),
  topicId: string(4),
})

/** One of the app's own actions, in JSON. */
export const PushgatewayActionPayload = protoMessage('PushgatewayActionPayload', {
  namespace: string(1),
  topicId: string(2),
  jsonPayload: bytes(3),
})

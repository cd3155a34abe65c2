import {
  MessageModerationStatus,
  MessageStatus,
  PushGatewayMessageProto,
  PushgatewayActionPayload,
  PushMethod,
  SignalProto,
} from './payloads'

/** A message as the chat stores it, with some fields replaced by what the gateway says. */
export interface PushedChatMessage {
  [field: string]: unknown
  /** Too large for a number. */
  chatv2MessageId: string
  /** Whose account has sent it. The sender in the message itself comes from their client, which may name anybody. */
  senderId: string | undefined
  hasBeenEdited: boolean
  isPinned: undefined
  pinnedByUser: undefined
  moderationStatus: 'allow' | 'flagged' | 'pending_review' | ''
}

/** What handlers receive, by the type they register for. */
export interface PushPayloads {
  CHAT_MESSAGE: PushedChatMessage
  /** When the conversation has changed, in milliseconds. */
  CHAT_SIGNAL: bigint | undefined
  /** One of the app's own actions, for `readPush`. */
  QUILLMAR_JSON: unknown
  /** From the client itself: pushes may have been lost, so whoever shows their data should ask the backend again. */
  MISSED_PUSHES: undefined
}

export type PushPayloadType = keyof PushPayloads

export type DecodedPush = {
  [Type in PushPayloadType]: {
    namespace?: string
    topicId?: string
    payloadType: Type
    payload: PushPayloads[Type]
  }
}[PushPayloadType]

const MODERATION: Record<number, PushedChatMessage['moderationStatus']> = {
  [MessageModerationStatus.MESSAGE_MODERATION_STATUS_OK]: 'allow',
  [MessageModerationStatus.MESSAGE_MODERATION_STATUS_FLAGGED_CONTENT]: 'flagged',
  [MessageModerationStatus.MESSAGE_MODERATION_STATUS_PENDING_REVIEW]: 'pending_review',
}

const parse = (json: Uint8Array | undefined) => JSON.parse(new TextDecoder().decode(json))

function decodeChatMessage(bytes: Uint8Array): DecodedPush {
  const { messageProto, namespace, topicId } = PushGatewayMessageProto.decode(bytes)
  if (messageProto?.messageId === undefined) throw new Error('The chat message has no id')
  const { messageId, senderId, content, status, moderationStatus = 0 } = messageProto
  const payload: PushedChatMessage = {
    ...parse(content),
    chatv2MessageId: String(messageId),
    senderId,
    hasBeenEdited: status === MessageStatus.MESSAGE_STATUS_EDITED,
    isPinned: undefined,
    pinnedByUser: undefined,
    moderationStatus: MODERATION[moderationStatus] ?? '',
  }
  return { namespace, topicId, payloadType: 'CHAT_MESSAGE', payload }
}

function decodeSignal(bytes: Uint8Array): DecodedPush {
  const { namespace, topicId, updateTimestampMs } = SignalProto.decode(bytes)
  return { namespace, topicId, payloadType: 'CHAT_SIGNAL', payload: updateTimestampMs }
}

function decodeJsonAction(bytes: Uint8Array): DecodedPush {
  const { namespace, topicId, jsonPayload } = PushgatewayActionPayload.decode(bytes)
  return { namespace, topicId, payloadType: 'QUILLMAR_JSON', payload: parse(jsonPayload) }
}

const DECODERS: Record<number, (bytes: Uint8Array) => DecodedPush> = {
  [PushMethod.CHAT_MESSAGE]: decodeChatMessage,
  [PushMethod.CHAT_SIGNAL]: decodeSignal,
  [PushMethod.QUILLMAR_JSON_ACTION]: decodeJsonAction,
}

/** Decodes an action for the handlers. Undefined if the client does not know its kind. */
export const decodePushPayload = (method: number, payload: Uint8Array): DecodedPush | undefined =>
  DECODERS[method]?.(payload)

import { bytes, int32, int64, message, protoMessage, repeated, string, type ValueOf } from './protoMessage'

/** A topic's id has a meaning only together with its namespace. */
export const TopicProto = protoMessage('TopicProto', { topicId: string(1), namespace: string(2) })

export const NetworkType = { UNSET: 0, DATA: 1, WIFI: 2 } as const

/**
 * What a client sends: `requestId` and one of the other fields. The answer to a request carries the same id. The token
 * is sent in the socket's address instead.
 */
export const Upstream = protoMessage('Upstream', {
  requestId: int64(1),
  token: bytes(2),
  subscribe: message(3, protoMessage('SubscriptionRequest', { topics: repeated(message(1, TopicProto)) })),
  probe: message(
    4,
    protoMessage('ProbeResponse', { probeStartMs: int64(1), gameContext: string(2), networkType: int32(3) }),
  ),
})
export type Upstream = ValueOf<typeof Upstream>

/** How the gateway has received a frame. The client goes by `debugMessage` instead. */
export const ResponseStatus = {
  UNSET: 0,
  OK: 1,
  UNKNOWN: 2,
  UNAUTHENTICATED: 3,
  UNAUTHORIZED: 4,
  BAD_REQUEST: 5,
  UNIMPLEMENTED: 6,
  RATE_LIMITED: 7,
  CONNECTION_LIMITED: 8,
} as const

export const SubscriptionStatus = {
  UNSET: 0,
  OK: 1,
  UNKNOWN: 2,
  TOPIC_LIMITED: 3,
  MAXIMUM_TOPIC_ID_LENGTH_EXCEEDED: 4,
  TOPIC_ID_INVALID: 5,
} as const

/** What `payload` holds depends on `method`, see `decodePushPayload`. */
const DownstreamAction = protoMessage('DownstreamAction', { method: int32(2), payload: bytes(3) })

export const DownstreamActionMessages = protoMessage('DownstreamActionMessages', {
  messages: repeated(message(1, DownstreamAction)),
})
export type DownstreamActionMessages = ValueOf<typeof DownstreamActionMessages>

/** What the gateway sends: one of these fields. */
export const Downstream = protoMessage('Downstream', {
  downstream: message(1, DownstreamActionMessages),
  response: message(
    2,
    protoMessage('ResponseWithStatus', {
      requestId: int64(1),
      responseStatus: int32(2),
      debugMessage: string(3),
      subscribe: message(4, protoMessage('SubscriptionResponse', { status: int32(1) })),
    }),
  ),
  /** The client has to send the same time back. */
  probe: message(3, protoMessage('ProbeRequest', { probeStartMs: int64(1) })),
  /** The gateway is about to close, so the client should reconnect. */
  drain: message(4, protoMessage('Drain', {})),
  connected: message(5, protoMessage('Connected', { debugMessage: string(1), ttlSeconds: int32(2) })),
})
export type Downstream = ValueOf<typeof Downstream>

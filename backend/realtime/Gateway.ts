import {
  Downstream,
  ResponseStatus,
  SubscriptionStatus,
  type TopicProto,
  Upstream,
} from '../../src/core/realtime/frames'
import { createPush, type PushData, type PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import {
  type MessageProto,
  PushGatewayMessageProto,
  PushgatewayActionPayload,
  PushMethod,
  SignalProto,
} from '../../src/core/realtime/payloads'
import type { ValueOf } from '../../src/core/realtime/protoMessage'
import type { Person } from '../accounts/people'

export const DEFAULT_NAMESPACE = 'quillmar'
export const CHAT_NAMESPACE = 'chatv2'

type Topic = ValueOf<typeof TopicProto>

/** What carries the bytes to a client. */
interface Transport {
  send(frame: Uint8Array): void
  close(): void
}

/** A client's connection to the gateway. */
export interface Connection extends Transport {
  person: Person
  topics: Set<string>
  /** Set by the control API: the connection is lost, but neither side has noticed. */
  isSilent: boolean
  receive(frame: Uint8Array): void
  /** Call it when the client has disconnected. */
  end(): void
}

const keyOf = ({ namespace, topicId }: Topic) => `${namespace}:${topicId}`

/** The topic of messages for one person only. */
export const topicOfPerson = ({ id }: Pick<Person, 'id'>): string => `user-${id}`

/** Whether a person may subscribe to a topic. Those of other people are refused. */
const maySubscribe = (person: Person, { topicId = '' }: Topic) =>
  !topicId.startsWith('user-') || topicId === topicOfPerson(person)

/** Sends push messages to clients, in the format of the real gateway. */
export class Gateway {
  readonly connections = new Set<Connection>()
  /** Every frame that came in, oldest first. */
  readonly received: { person: string; frame: Upstream }[] = []
  /** Checked for each message, since people may lose a right after they have subscribed. */
  mayReceive: (person: Person, topicId: string) => boolean = () => true

  open(person: Person, transport: Transport): Connection {
    const connection: Connection = {
      ...transport,
      person,
      topics: new Set(),
      isSilent: false,
      receive: (bytes) => this.receive(connection, Upstream.decode(bytes)),
      end: () => this.connections.delete(connection),
    }
    this.connections.add(connection)
    const connected = { debugMessage: `Welcome, ${person.username}`, ttlSeconds: 3600 }
    connection.send(Downstream.encode({ connected }))
    return connection
  }

  /** Returns the person's id for each device that has subscribed to the topic. */
  getSubscribers(topicId: string): string[] {
    return [...this.connections].flatMap(({ person, topics }) =>
      [DEFAULT_NAMESPACE, CHAT_NAMESPACE].some((namespace) => topics.has(keyOf({ namespace, topicId })))
        ? person.id
        : [],
    )
  }

  /** Sends a push message to everybody who has subscribed to the topic. */
  publish<Action extends PushJsonAction>(topicId: string, action: Action, data: PushData[Action]): void {
    const topic = { namespace: DEFAULT_NAMESPACE, topicId }
    const jsonPayload = new TextEncoder().encode(JSON.stringify(createPush(action, data)))
    const payload = PushgatewayActionPayload.encode({ ...topic, jsonPayload })
    this.send(topic, PushMethod.QUILLMAR_JSON_ACTION, payload)
  }

  /** Sends a new or changed chat message. */
  publishMessage(topicId: string, messageProto: ValueOf<typeof MessageProto>): void {
    const topic = { namespace: CHAT_NAMESPACE, topicId }
    this.send(topic, PushMethod.CHAT_MESSAGE, PushGatewayMessageProto.encode({ ...topic, messageProto }))
  }

  /** Announces that somebody has written in a channel, but not what. */
  publishSignal(topicId: string): void {
    const topic = { namespace: CHAT_NAMESPACE, topicId }
    const updateTimestampMs = BigInt(Date.now())
    this.send(topic, PushMethod.CHAT_SIGNAL, SignalProto.encode({ ...topic, updateTimestampMs }))
  }

  private send(topic: Topic, method: number, payload: Uint8Array): void {
    const frame = Downstream.encode({ downstream: { messages: [{ method, payload }] } })
    for (const { person, topics, isSilent, send } of this.connections) {
      if (isSilent || !topics.has(keyOf(topic))) continue
      if (this.mayReceive(person, topic.topicId ?? '')) send(frame)
    }
  }

  private receive(connection: Connection, frame: Upstream): void {
    this.received.push({ person: connection.person.id, frame })
    const { requestId, subscribe } = frame
    if (connection.isSilent || !subscribe) return
    const { topics = [] } = subscribe
    const areAllowed = topics.every((topic) => maySubscribe(connection.person, topic))
    if (areAllowed) for (const topic of topics) connection.topics.add(keyOf(topic))
    const response = {
      requestId,
      responseStatus: areAllowed ? ResponseStatus.OK : ResponseStatus.UNAUTHORIZED,
      subscribe: { status: areAllowed ? SubscriptionStatus.OK : SubscriptionStatus.TOPIC_ID_INVALID },
    }
    connection.send(Downstream.encode({ response }))
  }
}

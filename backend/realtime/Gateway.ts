import {
  Downstream,
  ResponseStatus,
  SubscriptionStatus,
  type TopicProto,
  Upstream,
} from '../../src/core/realtime/frames'
import type { PushJson } from '../../src/core/realtime/PushJsonAction'
import { PushgatewayActionPayload, PushMethod } from '../../src/core/realtime/payloads'
import type { ValueOf } from '../../src/core/realtime/protoMessage'
import type { Person } from '../accounts/people'

export const DEFAULT_NAMESPACE = 'quillmar'
export const CHAT_NAMESPACE = 'chatv2'

type Topic = ValueOf<typeof TopicProto>

/** The client's end of a line. */
export interface Client {
  send(frame: Uint8Array): void
  close(): void
}

/** One client's line to the gateway. */
export interface Line {
  person: Person
  /** Every frame of the client, oldest first. */
  received: Upstream[]
  receive(frame: Uint8Array): void
  /** The client has gone. */
  end(): void
}

interface OpenLine extends Line, Client {
  topics: Set<string>
}

const keyOf = ({ namespace, topicId }: Topic) => `${namespace}:${topicId}`

/** The topic on which a person hears of their own account. */
export const topicOfPerson = ({ id }: Pick<Person, 'id'>): string => `user-${id}`

/** Nobody hears what is for others. */
const mayHear = (person: Person, { topicId = '' }: Topic) =>
  !topicId.startsWith('user-') || topicId === topicOfPerson(person)

/** Tells clients what happens, over lines that speak the real frames. What carries the bytes is not its business. */
export class Gateway {
  readonly lines = new Set<OpenLine>()
  /** For the control door: what comes is kept and not answered. */
  isSilent = false

  open(person: Person, client: Client): Line {
    const line: OpenLine = {
      ...client,
      person,
      received: [],
      topics: new Set(),
      receive: (bytes) => this.receive(line, Upstream.decode(bytes)),
      end: () => this.lines.delete(line),
    }
    this.lines.add(line)
    this.send(line, { connected: { debugMessage: `Welcome, ${person.username}`, ttlSeconds: 3600 } })
    return line
  }

  /** Tells everybody who has subscribed the topic. */
  publish(topicId: string, action: PushJson, namespace = DEFAULT_NAMESPACE): void {
    const jsonPayload = new TextEncoder().encode(JSON.stringify(action))
    const payload = PushgatewayActionPayload.encode({ namespace, topicId, jsonPayload })
    this.publishPayload({ topicId, namespace }, PushMethod.QUILLMAR_JSON_ACTION, payload)
  }

  publishPayload(topic: Topic, method: number, payload: Uint8Array): void {
    for (const line of this.lines) {
      if (line.topics.has(keyOf(topic))) this.send(line, { downstream: { messages: [{ method, payload }] } })
    }
  }

  send(line: Client, frame: Downstream): void {
    line.send(Downstream.encode(frame))
  }

  private receive(line: OpenLine, frame: Upstream): void {
    line.received.push(frame)
    const { requestId, subscribe } = frame
    if (this.isSilent || !subscribe) return
    const { topics = [] } = subscribe
    const areAllowed = topics.every((topic) => mayHear(line.person, topic))
    if (areAllowed) for (const topic of topics) line.topics.add(keyOf(topic))
    this.send(line, {
      response: {
        requestId,
        responseStatus: areAllowed ? ResponseStatus.OK : ResponseStatus.UNAUTHORIZED,
        subscribe: { status: areAllowed ? SubscriptionStatus.OK : SubscriptionStatus.TOPIC_ID_INVALID },
      },
    })
  }
}

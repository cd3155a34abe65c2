import { isPlainObject, pickBy } from 'es-toolkit'
import { Downstream } from '../../src/core/realtime/frames'
import { findUser } from '../accounts/accounts'
import { findAccessDenial } from '../accounts/findAccessDenial'
import { getMultitude } from '../accounts/multitude'
import { getPerson } from '../accounts/people'
import { publishBlocks } from '../accounts/publishBlocks'
import { publishPunishment } from '../accounts/publishPunishment'
import { decideAppeal } from '../accounts/removed-content/decideAppeal'
import { openSession } from '../accounts/sessions'
import { getMyChannel } from '../chat/getMyChannel'
import { moderateMessage } from '../chat/messages/moderateMessage'
import { postMessage } from '../chat/messages/postMessage'
import { type StoredMessage, writeMessage } from '../chat/messages/StoredMessage'
import { isPlace } from '../location/isPlace'
import { endShare } from '../location/sharing/sharing'
import { findObject } from '../map/objects/findObjects'
import { remindGuests } from '../meetups/remindGuests'
import { lightFlare, putOutFlare } from '../raids/flares/flares'
import { answerHatchRequest } from '../raids/hatchRequests'
import { awaitEnd, formLobby, leaveTeamUp } from '../raids/team-up/matchmaker'
import { RAID_LOBBY_STATUSES, type RaidLobbyStatus } from '../raids/team-up/RaidLobby'
import { type Arrangement, arrange } from '../simulated/arrangement'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import { type PersonRecord, recordsOfPerson } from './recordsOfPerson'

/**
 * How the next calls are answered. Parts that are left out stay as usual, so `{ after: 3000 }` only delays the answer.
 */
export interface ArrangedResponse {
  /** How many calls are answered like this; one by default. */
  times?: number
  /** Milliseconds before the answer comes, or what it waits for. */
  after?: number | Promise<void>
  /** No answer comes until the caller gives up or the server closes. */
  never?: boolean
  /** Refuses the operation with these GraphQL errors. */
  errors?: { message: string; extensions?: object }[]
  /** The whole body: text as it is, everything else as JSON. */
  body?: unknown
  status?: number
  /**
   * Carries out the call before it answers like this. With the status 504, it is as if the response had been lost. With
   * only `after`, the response is outdated when it arrives.
   */
  isDone?: boolean
}

const ANSWER_PARTS = ['after', 'never', 'errors', 'body', 'status', 'isDone']

/** What happens to the open connections of the push gateway, in this order. */
interface ConnectionTrouble {
  /** Whose connections; everybody's if it is left out. */
  person?: string
  /** What the gateway sends: one of its frames, or any bytes as hexadecimal digits, even if they are not a frame. */
  frame?: Downstream | string
  /** From now on the connection loses everything in both directions, but stays open. */
  isSilent?: boolean
  close?: boolean
}

interface RaidGroup {
  /** Its id on the map. */
  gym: string
  host: string
  joiners?: string[]
  status?: RaidLobbyStatus
}

interface ReceivedCall {
  /** The operation's name, or the path if it was not GraphQL. */
  name: string
  variables: Record<string, unknown>
  /** The names are in lower case. */
  headers: Record<string, string>
  /** The path with its query string. */
  path: string
  /** Milliseconds since the epoch. */
  time: number
}

const pause = (signal: AbortSignal, after: ArrangedResponse['after']) =>
  new Promise<void>((resume, giveUp) => {
    if (typeof after === 'number') setTimeout(resume, after)
    else after?.then(resume)
    signal.addEventListener('abort', () => giveUp(signal.reason))
  })

/** Throws on unknown names, so that a typo is not silently ignored. */
function refuseUnknown(words: object, known: readonly string[]): void {
  const unknown = Object.keys(words).filter((word) => !known.includes(word))
  if (unknown.length) throw new Error(`Nothing here is called "${unknown.join('", "')}"`)
}

/** Texts and numbers are replaced, records keep what the changes leave out. */
function change<State extends object>(state: State, changes: Arrangement<State>): void {
  refuseUnknown(changes, Object.keys(state))
  arrange(state, changes)
}

/**
 * The control API. Tests and developers use it to cause rare situations, and to see which requests were received. The
 * README beside it has an example of each call to a running server.
 */
export class Control {
  /** Everything that came in, oldest first. */
  readonly received: ReceivedCall[] = []
  private readonly arranged: { name: string; left: number; answer: ArrangedResponse }[] = []
  /** The origin of the page that sent the latest request. Addresses of pictures begin with it. */
  private origin = 'http://localhost'

  constructor(private readonly data: BackendData) {}

  /** What came in for one operation or path, oldest first. */
  getReceived(name: string): ReceivedCall[] {
    return this.received.filter((call) => call.name === name)
  }

  /** What clients have sent to the push gateway, oldest first. */
  get receivedFrames() {
    return this.data.realtime.received
  }

  /** The notifications on people's phones, oldest first. Only phones whose app has asked for them get any. */
  get rung() {
    return this.data.pushNotifications.rung
  }

  /**
   * Changes the next answer to an operation, or to a path that is not GraphQL. Several answers for the same name are
   * used one after the other.
   */
  answer(name: string, { times = 1, ...answer }: ArrangedResponse): void {
    if (!name) throw new Error('The answer needs the "name" of an operation or a path')
    refuseUnknown(answer, ANSWER_PARTS)
    this.arranged.push({ name, left: times, answer })
  }

  /** Delays the next answer until the returned function is called. */
  hold(name: string, answer: ArrangedResponse = {}): () => void {
    let release = () => {}
    const after = new Promise<void>((resolve) => {
      release = resolve
    })
    this.answer(name, { ...answer, after })
    return release
  }

  /** Signs in a made-up person. A session on the phone has no CSRF token. */
  openSession(person: string, on: 'web' | 'phone' = 'web'): { sessionToken: string; csrfToken: string } {
    const { sessionToken, csrfToken } = openSession(this.data.accounts, person, on)
    return { sessionToken, csrfToken }
  }

  /** The person's tokens are refused from now on, and their connections close. */
  endSessions(id: string): void {
    const { accounts, realtime } = this.data
    const person = getPerson(accounts.people, id)
    accounts.sessions = accounts.sessions.filter(({ personId }) => personId !== id)
    for (const connection of realtime.connections) if (connection.person === person) connection.close()
  }

  /**
   * Changes anything that the backend knows of a person, such as `{ suspension: { until: '2030-01-01' } }` or `{ ban:
   * null }`.
   */
  changePerson(id: string, changes: Arrangement<PersonRecord>): void {
    const records = recordsOfPerson(this.data, id)
    const merge = (): PersonRecord => Object.assign({}, ...records)
    const former = merge()
    refuseUnknown(changes, Object.keys(former))
    for (const record of records) {
      const own = pickBy(changes, (_, name) => name in record)
      arrange(record, own)
    }
    const person = merge()
    publishPunishment(this.data, person, former)
    publishBlocks(this.data, id, person, former)
    if (findAccessDenial(person)) leaveTeamUp(this.data, id)
  }

  /** The context for something that a person does without a client. They may also be from the crowd. */
  contextOf(person: string): Context {
    const caller = findUser(this.data.accounts, person)
    if (!caller) throw new Error(`Nobody has the id "${person}"`)
    return { data: this.data, caller, origin: this.origin }
  }

  /**
   * Writes in a conversation as one of the people in it, and returns the server's id. Several messages are numbered,
   * and the id is that of the last one.
   */
  say(person: string, channelId: string, text: string, times = 1): string {
    const context = this.contextOf(person)
    const { id } = getMyChannel(context, channelId)
    if (!text || !(times >= 1)) throw new Error('There is no "text" to say, or no number of "times"')
    const texts = times === 1 ? [text] : Array.from({ length: times }, (_, index) => `${text} ${index + 1}`)
    return texts.map((text) => postMessage(context, id, person, writeMessage(text)).messageId).at(-1)!
  }

  /**
   * Gives somebody this many more conversations, each with another person from the multitude, and returns their ids.
   */
  crowdConversations(id: string, count: number): string[] {
    getPerson(this.data.accounts.people, id)
    const strangers = getMultitude().slice(0, count)
    if (strangers.length !== count) throw new Error(`The "count" is at most ${getMultitude().length}`)
    const channels = strangers.map((stranger) => ({
      id: `${id}-${stranger.id}`,
      name: '',
      photoId: null,
      memberIds: [id, stranger.id],
    }))
    this.data.chat.channels.push(...channels)
    return channels.map(({ id }) => id)
  }

  /** Makes moderation judge a message, by default the newest one. The author of a flagged message learns the reason. */
  moderate(
    channelId: string,
    status: StoredMessage['moderationStatus'],
    { messageId, reason = 'SPAM' }: { messageId?: string; reason?: string } = {},
  ): void {
    const message = this.data.messages
      .get(channelId)
      .findLast((message) => !messageId || message.messageId === messageId)
    if (!message) throw new Error(`There is no such message in "${channelId}"`)
    if (!['allow', 'flagged', 'pending_review', ''].includes(status))
      throw new Error(`There is no status "${status}"`)
    moderateMessage(this.data, channelId, message, status, reason)
  }

  /** Makes moderation decide an appeal against the removal of something, given by its id. */
  decideAppeal(contentId: string, isApproved: boolean): void {
    if (typeof isApproved !== 'boolean') throw new Error('It is approved or not: "isApproved" is missing')
    decideAppeal(this.data, contentId, isApproved)
  }

  /**
   * Brings a host and joiners together at a gym, as if they had found each other, and returns the lobby's id. They
   * leave any other lobby. By default they are already playing.
   */
  formRaidLobby({ gym, host, joiners = [], status = 'ACTIVE' }: RaidGroup): string {
    const place = findObject(this.data.mapObjects, gym)?.place
    if (!place) throw new Error(`Nothing on the map has the id "${gym}"`)
    if (!RAID_LOBBY_STATUSES.includes(status)) throw new Error(`There is no status "${status}"`)
    const [context] = [host, ...joiners].map((id) => this.contextOf(id))
    for (const id of [host, ...joiners]) leaveTeamUp(this.data, id)
    return formLobby(context!, { gymId: gym, place, joinerIds: joiners, status })
  }

  /** Ages the lobby's status by this much time. */
  ageRaidLobby(id: string, seconds: number): void {
    const lobby = this.data.teamUp.lobbies.find((lobby) => lobby.id === id)
    if (!lobby || !(seconds > 0)) throw new Error(`No raid has a lobby "${id}", or there are no "seconds"`)
    lobby.statusSince -= 1000 * seconds
    awaitEnd(this.data, lobby)
  }

  /** Answers an Obrinth request as the person who was asked. */
  answerHatchRequest(id: string, status: 'ACCEPTED' | 'REJECTED'): void {
    const request = this.data.hatchRequests.find((request) => request.id === id)
    if (!request) throw new Error(`There is no request "${id}"`)
    if (!['ACCEPTED', 'REJECTED'].includes(status)) throw new Error(`There is no answer "${status}"`)
    answerHatchRequest(this.contextOf(request.recipientId), id, status)
  }

  /** Somebody lights their flare at a gym, given by its id on the map; null puts it out. */
  lightFlare(person: string, gymId: string | null): void {
    const caller = getPerson(this.data.accounts.people, person)
    if (gymId === null) putOutFlare(this.data, caller)
    else lightFlare({ data: this.data, caller, origin: this.origin }, caller, gymId)
  }

  /** Tells people who are going to a meetup that it begins soon. `npm start` does this all the time. */
  remindGuests(): void {
    remindGuests(this.data)
  }

  /** Moves somebody who is sharing their location. */
  moveShare(id: string, place: { lat: number; lng: number }): void {
    const { userId } = this.getShare(id)
    if (!isPlace(place)) throw new Error('There is no such place: it needs a "lat" and a "lng"')
    this.data.location.set(userId, `[${place.lng}, ${place.lat}]`)
  }

  /** From now on, people share their location for this long instead of an hour. */
  shortenShares(seconds: number): void {
    if (!(seconds > 0)) throw new Error('It needs a number of "seconds"')
    this.data.location.sharedForMs = 1000 * seconds
  }

  /** Ends somebody's sharing of their location. */
  endShare(id: string): void {
    endShare(this.data, this.getShare(id))
  }

  private getShare(id: string) {
    const share = this.data.locationSharing.find((share) => share.id === id)
    if (!share) throw new Error(`Nobody shares a location as "${id}"`)
    return share
  }

  /** Changes what clients read before anybody signs in. */
  changeSettings(changes: Arrangement<BackendData['settings']['standalone']>): void {
    change(this.data.settings.standalone, changes)
  }

  /**
   * Changes an object on the map. Fields of its record that are left out stay the same, but a raid, a battle or a list
   * is replaced as a whole.
   */
  changeMapObject(id: string, changes: { isHidden?: boolean; [kind: string]: unknown }): void {
    const object = findObject(this.data.mapObjects, id)
    if (!object) throw new Error(`Nothing on the map has the id "${id}"`)
    for (const [name, record] of Object.entries(changes)) {
      if (isPlainObject(record) && isPlainObject(object[name]))
        refuseUnknown(record, Object.keys(object[name]))
    }
    change(object, changes)
  }

  /** Fills the area that a phone shows at zoom 13 with about `count` objects; null restores the usual number. */
  crowdMap(count: number | null): void {
    if (count !== null && !(count >= 0)) throw new Error('The crowd needs a "count"')
    this.data.mapObjects.crowd = count
  }

  /**
   * Offers phone apps a new version of the pages, which they download on Wi-Fi; null withdraws it. A version whose name
   * ends with "broken" never starts.
   */
  offerUpdate(version: string | null): void {
    if (version !== null && !/^[\w.-]+$/.test(version)) throw new Error('The update needs a "version"')
    this.data.updates.version = version
  }

  /** Makes connections to the push gateway fail, or sends them any frame. */
  disturbConnections({ person, frame, isSilent, close, ...slips }: ConnectionTrouble): void {
    refuseUnknown(slips, [])
    const { accounts, realtime } = this.data
    const listener = person && getPerson(accounts.people, person)
    const connections = [...realtime.connections].filter(
      (connection) => !listener || connection.person === listener,
    )
    if (!connections.length) throw new Error('There is no connection open')
    const bytes = typeof frame === 'string' ? Buffer.from(frame, 'hex') : frame && Downstream.encode(frame)
    for (const connection of connections) {
      if (bytes) connection.send(bytes)
      if (isSilent) connection.isSilent = true
      if (close) connection.close()
    }
  }

  /** Every call passes here on its way to the usual answer. */
  async handle(
    request: Request,
    { name, variables }: Pick<ReceivedCall, 'name' | 'variables'>,
    usual: () => Promise<Response>,
  ): Promise<Response> {
    const { pathname, search, origin } = new URL(request.url)
    this.origin = origin
    const headers = Object.fromEntries(
      [...request.headers].map(([name, value]) => [name.toLowerCase(), value]),
    )
    this.received.push({ name, variables, headers, path: pathname + search, time: Date.now() })

    const arranged = this.arranged.find((next) => next.name === name && next.left > 0)
    if (!arranged) return usual()
    arranged.left--
    const { after, never, isDone, status, errors, body = errors && { data: null, errors } } = arranged.answer
    const done = isDone && (await usual())
    if (never || after) await pause(request.signal, never ? undefined : after)
    if (status === undefined && body === undefined) return done || usual()
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), {
      status,
      headers: { 'Content-Type': 'application/json' },
    })
  }
}

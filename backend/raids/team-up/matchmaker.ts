import { sortBy } from 'es-toolkit'
import { getDistanceKm } from '../../../src/core/geo/distance'
import type { LatLng } from '../../../src/core/geo/LatLng'
import { UrlAction } from '../../../src/core/navigation/routes/UrlAction'
import { judgeEligibility } from '../../../src/raids/team-up/eligibility/judgeEligibility'
import { requireUser } from '../../accounts/requireUser'
import { leavePlaceChat } from '../../chat/places/placeChats'
import { Refusal } from '../../graphql/Refusal'
import { findObject } from '../../map/objects/findObjects'
import { readRaid } from '../../map/objects/readRaid'
import { ringPhones } from '../../notifications/push/ringPhones'
import type { Context } from '../../subject'
import type { BackendData } from '../../subjects'
import { areBlocked } from '../../users/blocks/areBlocked'
import { countFriends } from '../../users/friends/countFriends'
import { befriend } from '../../users/friends/invitations'
import { announceRaid } from './announceRaid'
import {
  createRaidLobby,
  createSeeker,
  findHost,
  findMember,
  getJoiners,
  type RaidLobby,
  type RaidLobbyMember,
  type RaidLobbyStatus,
  type Seeker,
} from './RaidLobby'

const MINUTE_MS = 60_000

/** How far joiners can be from the gym, since they play with remote passes. */
const REACH_KM = 50

const MAX_JOINERS = 5

export const findSeeker = ({ teamUp }: BackendData, id: string): Seeker | undefined =>
  teamUp.seekers.find(({ personId }) => personId === id)

export const findLobbyOf = ({ teamUp }: BackendData, personId: string): RaidLobby | undefined =>
  teamUp.lobbies.find((lobby) => findMember(lobby, personId))

const isNear = (one: LatLng, other: LatLng) =>
  getDistanceKm({ latitude: one.lat, longitude: one.lng }, { latitude: other.lat, longitude: other.lng }) <=
  REACH_KM

export const countSeekersNear = ({ teamUp }: BackendData, place: LatLng): number =>
  teamUp.seekers.filter((seeker) => !seeker.isAway && isNear(seeker.place, place)).length

/** When a lobby's status ends if nobody does anything, in milliseconds. */
function getEnd({ mapObjects }: BackendData, { status, statusSince, gymId }: RaidLobby): number {
  if (status === 'PENDING_JOINERS' || status === 'PENDING_HOST') return statusSince + MINUTE_MS
  const raid = readRaid(findObject(mapObjects, gymId))
  // Nobody wants to come to a raid that is over.
  return status === 'SEARCHING' && raid ? Date.parse(raid.endTime) : statusSince + 60 * MINUTE_MS
}

export function awaitEnd(data: BackendData, lobby: RaidLobby): void {
  clearTimeout(lobby.timer)
  lobby.timer = setTimeout(() => expire(data, lobby), getEnd(data, lobby) - Date.now())
  lobby.timer.unref?.()
}

/** They may have put the phone away while they waited, and have a minute to answer. */
const notifyFound = (data: BackendData, personId: string): boolean =>
  ringPhones(data, personId, {
    type: 'raid_group_found',
    quillmarPayload: `/activity-center/morletta/map?action=${UrlAction.SHOW_TEAM_UP}`,
  })

function changeStatus(data: BackendData, lobby: RaidLobby, status: RaidLobbyStatus): void {
  lobby.status = status
  lobby.statusSince = Date.now()
  awaitEnd(data, lobby)
  if (status === 'PENDING_HOST') notifyFound(data, findHost(lobby)!.personId)
}

const suits = (data: BackendData, { gymId, status, members }: RaidLobby, seeker: Seeker) =>
  (status === 'SEARCHING' || status === 'PENDING_JOINERS') &&
  members.length <= MAX_JOINERS &&
  !seeker.isAway &&
  !seeker.declinedGymIds.includes(gymId) &&
  isNear(seeker.place, findObject(data.mapObjects, gymId)!.place) &&
  !members.some(({ personId }) => areBlocked(data, personId, seeker.personId))

/**
 * Offers the raids that still have room to the people who are waiting, beginning with those who have waited longest.
 */
function match(data: BackendData): void {
  const { teamUp } = data
  for (const seeker of sortBy(teamUp.seekers, ['since'])) {
    const lobby = teamUp.lobbies.find((lobby) => suits(data, lobby, seeker))
    if (!lobby) continue
    teamUp.seekers = teamUp.seekers.filter((other) => other !== seeker)
    lobby.members.push({ ...seeker, isHost: false, hasAccepted: false })
    changeStatus(data, lobby, 'PENDING_JOINERS')
    notifyFound(data, seeker.personId)
  }
}

function remove(data: BackendData, lobby: RaidLobby, { personId }: RaidLobbyMember): void {
  lobby.members = lobby.members.filter((member) => member.personId !== personId)
  if (data.placeChats.present.get(personId)?.chat === lobby.chat) leavePlaceChat(data, personId)
}

/** Puts a joiner back where they were in the queue. */
function sendBack({ teamUp }: BackendData, member: RaidLobbyMember, changes: Partial<Seeker> = {}): void {
  const { personId, since, place, declinedGymIds } = member
  teamUp.seekers.push({ personId, since, place, declinedGymIds, ...changes })
}

/** Ends a lobby. If its raid has not begun, the joiners wait for another one, but not the host. */
function end(data: BackendData, lobby: RaidLobby): void {
  clearTimeout(lobby.timer)
  data.teamUp.lobbies = data.teamUp.lobbies.filter((other) => other !== lobby)
  const joiners = lobby.status === 'ACTIVE' ? [] : getJoiners(lobby)
  for (const member of lobby.members) remove(data, lobby, member)
  for (const joiner of joiners) sendBack(data, joiner)
  match(data)
}

/**
 * Call it when somebody has answered or left. Once everybody has answered, it is the host's turn, or the host looks for
 * others again.
 */
function advance(data: BackendData, lobby: RaidLobby): void {
  const isOn = lobby.status === 'ACTIVE'
  if (isOn ? !lobby.members.length : !findHost(lobby)) {
    end(data, lobby)
    return
  }
  const joiners = getJoiners(lobby)
  const status = joiners.length ? 'PENDING_HOST' : 'SEARCHING'
  if (!isOn && status !== lobby.status && joiners.every(({ hasAccepted }) => hasAccepted))
    changeStatus(data, lobby, status)
  match(data)
}

function expire(data: BackendData, lobby: RaidLobby): void {
  if (lobby.status !== 'PENDING_JOINERS') {
    end(data, lobby)
    return
  }
  for (const joiner of getJoiners(lobby).filter(({ hasAccepted }) => !hasAccepted)) {
    remove(data, lobby, joiner)
    sendBack(data, joiner, { isAway: true })
  }
  advance(data, lobby)
}

/** Call it when a person's app asks how things stand, so that they can be offered something again. */
export function noticeSeeker(data: BackendData, personId: string): void {
  const seeker = findSeeker(data, personId)
  if (!seeker?.isAway) return
  seeker.isAway = false
  match(data)
}

export function joinQueue(data: BackendData, personId: string, place: LatLng): void {
  if (findLobbyOf(data, personId)) throw new Refusal('You are in a raid group')
  if (findSeeker(data, personId)) return
  data.teamUp.seekers.push(createSeeker(personId, place))
  match(data)
}

export function startHosting(data: BackendData, personId: string, gymId: string): void {
  const lobby = findLobbyOf(data, personId)
  if (lobby?.gymId === gymId && findHost(lobby)?.personId === personId) return
  if (lobby || findSeeker(data, personId)) throw new Refusal('You are in another raid group, or wait for one')
  const gym = findObject(data.mapObjects, gymId)
  const raid = readRaid(gym)
  if (!gym || !raid?.bossName || Date.parse(raid.endTime) <= Date.now())
    throw new Refusal('There is no raid at this gym')
  const opened = createRaidLobby(gymId, createSeeker(personId, gym.place))
  data.teamUp.lobbies.push(opened)
  awaitEnd(data, opened)
  match(data)
}

/** Begins the raid. The players meet in the chat of the lobby, and the host has new friends. */
function begin(context: Context, lobby: RaidLobby): void {
  const { data } = context
  const host = findHost(lobby)!
  host.hasAccepted = true
  changeStatus(data, lobby, 'ACTIVE')
  for (const { personId } of getJoiners(lobby)) befriend(data, host.personId, personId)
  announceRaid(context, lobby)
}

/** Accepts the offer for the caller or, if they are the host, accepts all joiners. */
export function acceptLobby(context: Context, lobbyId: string): void {
  const { data } = context
  const { id } = requireUser(context)
  const lobby = findLobbyOf(data, id)
  if (lobby?.id !== lobbyId) throw new Refusal('This raid group has gone on without you')
  const me = findMember(lobby, id)!
  if (me.hasAccepted) return
  if (!me.isHost) {
    me.hasAccepted = true
    advance(data, lobby)
  } else if (lobby.status === 'PENDING_HOST') begin(context, lobby)
  else throw new Refusal('Nobody is ready to raid with you yet')
}

/** Takes the person out of the queue and out of their lobby. */
export function leaveTeamUp(data: BackendData, personId: string): void {
  data.teamUp.seekers = data.teamUp.seekers.filter((seeker) => seeker.personId !== personId)
  const lobby = findLobbyOf(data, personId)
  if (!lobby) return
  remove(data, lobby, findMember(lobby, personId)!)
  advance(data, lobby)
}

const mayJoin = (data: BackendData, personId: string) =>
  judgeEligibility({ ...data.raidEligibility.get(personId), friendCount: countFriends(data, personId) })
    .canJoinTeamUp

/** Takes the person out of their lobby. If they have only declined an offer, they wait for another one. */
export function leaveLobby(data: BackendData, personId: string): void {
  const lobby = findLobbyOf(data, personId)
  if (!lobby) return
  const me = findMember(lobby, personId)!
  leaveTeamUp(data, personId)
  if (me.isHost || me.hasAccepted || !mayJoin(data, personId)) return
  sendBack(data, me, { declinedGymIds: [...me.declinedGymIds, lobby.gymId] })
  match(data)
}

/**
 * Separates two people of whom one has blocked the other, unless their raid has begun. The one who isn't the host waits
 * for another raid.
 */
export function separatePlayers(data: BackendData, id: string, otherId: string): void {
  const lobby = findLobbyOf(data, id)
  const other = lobby && findMember(lobby, otherId)
  if (!other || lobby.status === 'ACTIVE') return
  const leaving = other.isHost ? findMember(lobby, id)! : other
  remove(data, lobby, leaving)
  sendBack(data, leaving)
  advance(data, lobby)
}

interface Formation {
  gymId: string
  place: LatLng
  joinerIds: readonly string[]
  status: RaidLobbyStatus
}

/**
 * Creates a raid group with the caller as its host, for which others have been found already. Returns the lobby's id.
 */
export function formLobby(context: Context, { gymId, place, joinerIds, status }: Formation): string {
  const { data } = context
  const lobby = createRaidLobby(gymId, createSeeker(requireUser(context).id, place))
  const hasAccepted = status !== 'PENDING_JOINERS'
  lobby.members.push(...joinerIds.map((id) => ({ ...createSeeker(id, place), isHost: false, hasAccepted })))
  data.teamUp.lobbies.push(lobby)
  if (status === 'ACTIVE') begin(context, lobby)
  else changeStatus(data, lobby, status)
  return lobby.id
}

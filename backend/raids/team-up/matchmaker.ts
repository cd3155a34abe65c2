import { getDistanceKm } from '../../../src/core/geo/distance'
import type { LatLng } from '../../../src/core/geo/LatLng'
import { judgeEligibility } from '../../../src/raids/team-up/eligibility/judgeEligibility'
import { signedIn } from '../../accounts/signedIn'
import { leavePlaceChat } from '../../chat/places/placeChats'
import { Refusal } from '../../graphql/Refusal'
import { findObject } from '../../map/objects/findObjects'
import { readRaid } from '../../map/objects/readRaid'
import type { Context } from '../../subject'
import type { BackendData } from '../../subjects'
import { countFriends } from '../../users/friends/countFriends'
import { befriend, hasBlocked } from '../../users/friends/invitations'
import { announceRaid } from './announceRaid'
import {
  createRaidLobby,
  getJoiners,
  type RaidLobby,
  type RaidLobbyMember,
  type RaidLobbyStatus,
  type Seeker,
} from './RaidLobby'

const MINUTE_MS = 60_000

/** How far joiners can be from the gym, since they play with remote passes. */
const REACH_KM = 50

const MOST_JOINERS = 5

export const findLobbyOf = ({ teamUp }: BackendData, personId: string): RaidLobby | undefined =>
  teamUp.lobbies.find(({ members }) => members.some((member) => member.personId === personId))

const isNear = (place: LatLng, { lat, lng }: LatLng) =>
  getDistanceKm({ latitude: place.lat, longitude: place.lng }, { latitude: lat, longitude: lng }) <= REACH_KM

export const countSeekersNear = ({ teamUp }: BackendData, place: LatLng): number =>
  teamUp.seekers.filter((seeker) => isNear(seeker.place, place)).length

function getTimeLeft(data: BackendData, { status, statusSince, gymId }: RaidLobby): number {
  // Nobody wants to come to a raid that is over.
  if (status === 'SEARCHING')
    return Date.parse(readRaid(findObject(data.mapObjects, gymId))?.endTime ?? '') - Date.now()
  return statusSince + (status === 'ACTIVE' ? 60 : 1) * MINUTE_MS - Date.now()
}

/** Has the lobby's status end when its time is over. */
export function awaitEnd(data: BackendData, lobby: RaidLobby): void {
  clearTimeout(lobby.timer)
  lobby.timer = setTimeout(() => expire(data, lobby), Math.max(getTimeLeft(data, lobby), 0))
  lobby.timer.unref?.()
}

function changeStatus(data: BackendData, lobby: RaidLobby, status: RaidLobbyStatus): void {
  lobby.status = status
  lobby.statusSince = Date.now()
  awaitEnd(data, lobby)
}

const suits = (data: BackendData, { gymId, members, declinedIds }: RaidLobby, seeker: Seeker) =>
  !seeker.isAway &&
  !declinedIds.includes(seeker.personId) &&
  isNear(seeker.place, findObject(data.mapObjects, gymId)!.place) &&
  !members.some(
    ({ personId }) =>
      hasBlocked(data, personId, seeker.personId) || hasBlocked(data, seeker.personId, personId),
  )

/** Offers each raid that still takes people to those who wait, the longest first. */
function match(data: BackendData): void {
  const { teamUp } = data
  for (const lobby of teamUp.lobbies) {
    const isOpen = lobby.status === 'SEARCHING' || lobby.status === 'PENDING_JOINERS'
    const room = isOpen ? 1 + MOST_JOINERS - lobby.members.length : 0
    const found = teamUp.seekers.filter((seeker) => suits(data, lobby, seeker)).slice(0, room)
    if (!found.length) continue
    teamUp.seekers = teamUp.seekers.filter((seeker) => !found.includes(seeker))
    lobby.members.push(...found.map((seeker) => ({ ...seeker, isHost: false, hasAccepted: false })))
    changeStatus(data, lobby, 'PENDING_JOINERS')
  }
}

function remove(data: BackendData, lobby: RaidLobby, gone: RaidLobbyMember): void {
  lobby.members = lobby.members.filter((member) => member !== gone)
  const isInChat = data.placeChats.present.get(gone.personId)?.chat === lobby.chat
  if (isInChat) leavePlaceChat(data, gone.personId)
}

/** They wait on where they were in the queue. */
function sendBack({ teamUp }: BackendData, { personId, since, place }: RaidLobbyMember, isAway = false) {
  teamUp.seekers.push({ personId, since, place, isAway })
  teamUp.seekers.sort((one, other) => one.since - other.since)
}

/** Whoever has wanted to play goes back to the queue, but not the host. */
function end(data: BackendData, lobby: RaidLobby): void {
  clearTimeout(lobby.timer)
  data.teamUp.lobbies = data.teamUp.lobbies.filter((other) => other !== lobby)
  const joiners = lobby.status === 'ACTIVE' ? [] : getJoiners(lobby)
  for (const member of lobby.members) remove(data, lobby, member)
  for (const joiner of joiners) sendBack(data, joiner)
  match(data)
}

/** Goes on once everybody has answered. */
function settle(data: BackendData, lobby: RaidLobby): void {
  const joiners = getJoiners(lobby)
  if (joiners.some(({ hasAccepted }) => !hasAccepted)) return
  const status = joiners.length ? 'PENDING_HOST' : 'SEARCHING'
  if (lobby.status !== status) changeStatus(data, lobby, status)
  match(data)
}

function expire(data: BackendData, lobby: RaidLobby): void {
  if (lobby.status !== 'PENDING_JOINERS') {
    end(data, lobby)
    return
  }
  for (const joiner of getJoiners(lobby).filter(({ hasAccepted }) => !hasAccepted)) {
    remove(data, lobby, joiner)
    sendBack(data, joiner, true)
  }
  settle(data, lobby)
}

/** Their app shows where they stand, so they can be offered something again. */
export function noticeSeeker(data: BackendData, personId: string): void {
  const seeker = data.teamUp.seekers.find((seeker) => seeker.personId === personId)
  if (!seeker?.isAway) return
  seeker.isAway = false
  match(data)
}

export function joinQueue(data: BackendData, personId: string, place: LatLng): void {
  if (findLobbyOf(data, personId)) throw new Refusal('You are in a raid group')
  if (data.teamUp.seekers.some((seeker) => seeker.personId === personId)) return
  data.teamUp.seekers.push({ personId, since: Date.now(), place })
  match(data)
}

export function startHosting(data: BackendData, personId: string, gymId: string): void {
  const lobby = findLobbyOf(data, personId)
  if (lobby?.gymId === gymId && lobby.members[0]!.personId === personId) return
  if (lobby || data.teamUp.seekers.some((seeker) => seeker.personId === personId))
    throw new Refusal('You are in another raid group, or wait for one')
  const gym = findObject(data.mapObjects, gymId)
  if (!gym || !readRaid(gym)?.bossName) throw new Refusal('There is no raid at this gym')
  const opened = createRaidLobby(gymId, { personId, since: Date.now(), place: gym.place })
  data.teamUp.lobbies.push(opened)
  awaitEnd(data, opened)
  match(data)
}

/** They meet in the chat of the lobby. */
function begin(context: Context, lobby: RaidLobby): void {
  const { data } = context
  const host = lobby.members.find(({ isHost }) => isHost)!
  host.hasAccepted = true
  changeStatus(data, lobby, 'ACTIVE')
  for (const { personId } of getJoiners(lobby)) befriend(data, host.personId, personId)
  announceRaid(context, lobby)
}

/** A joiner accepts the offer, or the host all joiners, who become friends. */
export function acceptLobby(context: Context, personId: string, lobbyId: string): void {
  const { data } = context
  const lobby = findLobbyOf(data, personId)
  if (lobby?.id !== lobbyId) throw new Refusal('This raid group has gone on without you')
  const me = lobby.members.find((member) => member.personId === personId)!
  if (me.hasAccepted) return
  if (me.isHost) {
    if (lobby.status !== 'PENDING_HOST') throw new Refusal('Nobody is ready to raid with you yet')
    begin(context, lobby)
  } else {
    me.hasAccepted = true
    settle(data, lobby)
  }
}

interface Formation {
  gymId: string
  place: LatLng
  joinerIds: readonly string[]
  status: RaidLobbyStatus
}

/** The caller hosts a raid for which others have been found already. Gives the lobby's id. */
export function formLobby(context: Context, { gymId, place, joinerIds, status }: Formation): string {
  const { data } = context
  const since = Date.now()
  const lobby = createRaidLobby(gymId, { personId: signedIn(context).id, since, place })
  const hasAccepted = status !== 'PENDING_JOINERS'
  lobby.members.push(...joinerIds.map((personId) => ({ personId, since, place, isHost: false, hasAccepted })))
  data.teamUp.lobbies.push(lobby)
  if (status === 'ACTIVE') begin(context, lobby)
  else changeStatus(data, lobby, status)
  return lobby.id
}

const mayJoin = (data: BackendData, personId: string) =>
  judgeEligibility({ ...data.raidEligibility.get(personId), friendCount: countFriends(data, personId) })
    .canJoinTeamUp

/** Whoever declines an offer waits for another one. Everybody else is out of the queue, too. */
export function leaveLobby(data: BackendData, personId: string): void {
  const lobby = findLobbyOf(data, personId)
  const me = lobby?.members.find((member) => member.personId === personId)
  leaveTeamUp(data, personId)
  if (!lobby || !me || me.isHost || me.hasAccepted || !mayJoin(data, personId)) return
  lobby.declinedIds.push(personId)
  sendBack(data, me)
  match(data)
}

/** The person is in no queue and no lobby any more. */
export function leaveTeamUp(data: BackendData, personId: string): void {
  const { teamUp } = data
  teamUp.seekers = teamUp.seekers.filter((seeker) => seeker.personId !== personId)
  const lobby = findLobbyOf(data, personId)
  const me = lobby?.members.find((member) => member.personId === personId)
  if (!lobby || !me) return
  const isOn = lobby.status === 'ACTIVE'
  remove(data, lobby, me)
  if (!lobby.members.length || (me.isHost && !isOn)) end(data, lobby)
  else if (!isOn) settle(data, lobby)
}

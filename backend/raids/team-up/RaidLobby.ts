import { randomUUID } from 'node:crypto'
import type { LatLng } from '../../../src/core/geo/LatLng'
import type { PlaceChat } from '../../chat/places/PlaceChat'

/** Somebody who is looking for others to play a raid with. */
export interface Seeker {
  personId: string
  /** When they began to look, in milliseconds. */
  since: number
  place: LatLng
  /** The gyms whose raids they have declined. They are not asked for these again. */
  declinedGymIds: readonly string[]
  /** They have let an offer pass. The next one comes only when their app asks again. */
  isAway?: boolean
}

export interface RaidLobbyMember extends Seeker {
  isHost: boolean
  hasAccepted: boolean
}

/** The host looks for others, the people who were found answer, then the host does, and then they play. */
export const RAID_LOBBY_STATUSES = ['SEARCHING', 'PENDING_JOINERS', 'PENDING_HOST', 'ACTIVE'] as const

export type RaidLobbyStatus = (typeof RAID_LOBBY_STATUSES)[number]

/** The people who come together for one raid. */
export interface RaidLobby {
  id: string
  /** The gym's id on the map. */
  gymId: string
  status: RaidLobbyStatus
  /** In milliseconds. */
  statusSince: number
  /** Ends the status if nobody does. */
  timer?: ReturnType<typeof setTimeout>
  /** The host comes first. */
  members: RaidLobbyMember[]
  chat: PlaceChat
}

export const createSeeker = (personId: string, place: LatLng): Seeker => ({
  personId,
  since: Date.now(),
  place,
  declinedGymIds: [],
})

export function createRaidLobby(gymId: string, host: Seeker): RaidLobby {
  const id = randomUUID()
  const lobby: RaidLobby = {
    id,
    gymId,
    status: 'SEARCHING',
    statusSince: Date.now(),
    members: [{ ...host, isHost: true, hasAccepted: false }],
    chat: {
      id: `ephemeral_chat.MRL.raidlobby.${id}`,
      gameShortCode: 'MRL',
      entityType: 'raidlobby',
      entityId: id,
      memberIds: [],
      clearedAt: null,
      emptiedAt: 0,
      get playerIds() {
        return lobby.members.map(({ personId }) => personId)
      },
    },
  }
  return lobby
}

export const findMember = ({ members }: RaidLobby, id: string): RaidLobbyMember | undefined =>
  members.find(({ personId }) => personId === id)

export const findHost = ({ members }: RaidLobby): RaidLobbyMember | undefined =>
  members.find(({ isHost }) => isHost)

export const getJoiners = ({ members }: RaidLobby): RaidLobbyMember[] =>
  members.filter(({ isHost }) => !isHost)

import { randomUUID } from 'node:crypto'
import type { LatLng } from '../../../src/core/geo/LatLng'
import type { PlaceChat } from '../../chat/places/PlaceChat'

/** Somebody who looks for others to play a raid with. */
export interface Seeker {
  personId: string
  /** When they have begun, in milliseconds. */
  since: number
  place: LatLng
  /** They have let an offer pass. The next one waits until their app asks again. */
  isAway?: boolean
}

export interface RaidLobbyMember extends Seeker {
  isHost: boolean
  hasAccepted: boolean
}

/** The host looks for others, those who were found answer, then the host does, and then they play. */
export type RaidLobbyStatus = 'SEARCHING' | 'PENDING_JOINERS' | 'PENDING_HOST' | 'ACTIVE'

/** The people who come together for one raid. */
export interface RaidLobby {
  id: string
  /** On the map. */
  gymId: string
  status: RaidLobbyStatus
  /** In milliseconds. */
  statusSince: number
  /** Ends the status when nobody does. */
  timer?: ReturnType<typeof setTimeout>
  members: RaidLobbyMember[]
  /** Who does not want to play this raid. They are not asked again. */
  declinedIds: string[]
  chat: PlaceChat
}

export function createRaidLobby(gymId: string, host: Seeker): RaidLobby {
  const id = randomUUID()
  const lobby: RaidLobby = {
    id,
    gymId,
    status: 'SEARCHING',
    statusSince: Date.now(),
    members: [{ ...host, isHost: true, hasAccepted: false }],
    declinedIds: [],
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

export const getJoiners = ({ members }: RaidLobby): RaidLobbyMember[] =>
  members.filter(({ isHost }) => !isHost)

import type { Person } from '../accounts/people'
import { findObject } from '../map/objects/findObjects'
import type { Subject } from '../subject'

export interface RaidLobby {
  id: string
  /** On the map. */
  gymId: string
  memberIds: string[]
  hostId: string
}

/** Begun in the game or on a map's card, so a fresh backend makes one up. Nobody is in two. */
export const raidLobbies: Subject<RaidLobby[]> = {
  createData: () => [
    {
      id: 'raid-at-the-mill',
      gymId: 'mrl-gym-12800-8516-1',
      memberIds: ['bruno', 'ada', 'greta'],
      hostId: 'bruno',
    },
  ],
  fields: {
    User: {
      mrlRaidLobbyStatus: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id
          ? { lobby: data.raidLobbies.find(({ memberIds }) => memberIds.includes(id)) }
          : null,
    },
    MrlRaidLobby: {
      members: ({ id, memberIds, hostId }: RaidLobby) =>
        memberIds.map((userId) => ({
          id: `${id}-${userId}`,
          userId,
          hostStatus: userId === hostId ? 'HOST' : 'NOT_HOST',
        })),
      mapObject: ({ gymId }: RaidLobby, _args, { data }) => findObject(data.mapObjects, gymId),
    },
  },
}

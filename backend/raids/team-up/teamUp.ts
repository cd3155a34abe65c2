import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import { isPlace } from '../../location/isPlace'
import { findObject } from '../../map/objects/findObjects'
import type { Context, Subject } from '../../subject'
import {
  acceptLobby,
  countSeekersNear,
  findLobbyOf,
  findSeeker,
  joinQueue,
  leaveLobby,
  leaveTeamUp,
  noticeSeeker,
  startHosting,
} from './matchmaker'
import { findMember, type RaidLobby, type RaidLobbyMember, type Seeker } from './RaidLobby'

interface TeamUp {
  /** The people who are waiting for a raid. */
  seekers: Seeker[]
  /** Nobody is in two, or in one and among the seekers. */
  lobbies: RaidLobby[]
}

const toIso = (time: number) => new Date(time).toISOString()

function describeStatus({ data }: Context, personId: string) {
  noticeSeeker(data, personId)
  const lobby = findLobbyOf(data, personId)
  const member = lobby && findMember(lobby, personId)
  const me = member ?? findSeeker(data, personId)
  const queueing = member ? member.isHost && lobby?.status === 'SEARCHING' : me !== undefined
  return { queueing, queueingSince: me && toIso(me.since), lobby }
}

/** Brings people together who want to play the same raid. */
export const teamUp: Subject<TeamUp> = {
  createData: () => ({ seekers: [], lobbies: [] }),
  fields: {
    Query: {
      mrlTeamUpActivity: () => ({}),
    },
    MrlTeamUpActivity: {
      joinersInQueueByRadius: (_source, { location }, { data }) => countSeekersNear(data, location),
    },
    User: {
      mrlRaidLobbyStatus: ({ id }: Person, _args, context) =>
        context.caller?.id === id ? describeStatus(context, id) : null,
    },
    MrlRaidLobby: {
      lobbyStatus: ({ status }: RaidLobby) => status,
      statusTimestamp: ({ statusSince }: RaidLobby) => toIso(statusSince),
      mapObject: ({ gymId }: RaidLobby, _args, { data }) => findObject(data.mapObjects, gymId),
      members: ({ id, members }: RaidLobby) =>
        members.map((member) => ({ ...member, id: `${id}-${member.personId}` })),
    },
    MrlRaidLobbyMember: {
      userId: ({ personId }: RaidLobbyMember) => personId,
      user: ({ personId }: RaidLobbyMember, _args, { data }) => findUser(data.accounts, personId),
      hostStatus: ({ isHost }: RaidLobbyMember) => (isHost ? 'HOST' : 'NOT_HOST'),
      accepted: ({ hasAccepted }: RaidLobbyMember) => hasAccepted,
      // People who play a raid together have to know each other's names there, even if they are strangers.
      gameProfiles: ({ personId }: RaidLobbyMember, _args, { data }) =>
        data.gameProfiles.get(personId).gameProfiles.filter(({ game }) => game === 'MRL'),
    },
    Mutation: {
      joinRaidQueue(_source, { input }, context) {
        const me = requireUser(context)
        if (!isPlace(input.location)) throw new Refusal('There is no such place')
        joinQueue(context.data, me.id, input.location)
        return { me, mrlTeamUpActivity: {} }
      },
      leaveRaidQueue(_source, _args, context) {
        const me = requireUser(context)
        leaveTeamUp(context.data, me.id)
        return { me, mrlTeamUpActivity: {} }
      },
      startHostingRaid(_source, { input }, context) {
        const me = requireUser(context)
        startHosting(context.data, me.id, input.mapObjectId)
        return { me }
      },
      joinRaidLobby(_source, { input }, context) {
        const me = requireUser(context)
        acceptLobby(context, input.lobbyId)
        return { me }
      },
      leaveRaidLobby(_source, _args, context) {
        const me = requireUser(context)
        leaveLobby(context.data, me.id)
        return { me }
      },
    },
  },
}

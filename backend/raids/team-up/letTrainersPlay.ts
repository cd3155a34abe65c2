import { getBoundsAroundPoint } from '../../../src/core/geo/bounds'
import type { RaidLobbyQuickMessage } from '../../../src/raids/quick-messages/RaidLobbyQuickMessage'
import { canHostRaid } from '../../../src/raids/rules/canHostRaid'
import { postMessage } from '../../chat/messages/postMessage'
import { writeMessage } from '../../chat/messages/StoredMessage'
import { getPlaceChannelId } from '../../chat/places/placeChannelId'
import { joinPlaceChat } from '../../chat/places/placeChats'
import type { Backend } from '../../createBackend'
import { findObjectsWithin } from '../../map/objects/findObjects'
import { readRaid } from '../../map/objects/readRaid'
import { acceptLobby, findLobbyOf, joinQueue, leaveLobby, leaveTeamUp, startHosting } from './matchmaker'
import type { RaidLobby, RaidLobbyMember, Seeker } from './RaidLobby'

/** They belong to the crowd, so nobody signs in as one of them. */
const TRAINERS = ['ines-costa', 'kenji-tanaka', 'mei-zhang', 'niamh-quinn', 'nils-berg', 'rohan-patel']

const isTrainer = ({ personId }: Seeker) => TRAINERS.includes(personId)

type Habit = 'accepts' | 'declines' | 'is silent'

/** What the first trainer who comes does, from one time to the next. The others always accept. */
const HABITS: Habit[] = ['accepts', 'accepts', 'declines', 'accepts', 'is silent', 'accepts']

/** What the host says when the raid is on, and then the joiners. */
const WORDS: RaidLobbyQuickMessage[] = ['sending-raid-invs', 'hello', 'ready', 'lets-go']

/** How long the trainers wait, in milliseconds. If other people are online, they have time to come first. */
const PATIENCE = { alone: 4000, others: 30_000 }
/** How long a trainer waits before answering or saying something. */
const THOUGHT = 3000

const isSince = (time: number, duration: number) => Date.now() - time >= duration

/**
 * Gives people who host or join a raid somebody to play with, unless others are there. Continues until the returned
 * timer is cleared.
 */
export function letTrainersPlay({ data, control }: Backend): NodeJS.Timeout {
  const { teamUp, mapObjects } = data
  const trainers = [...TRAINERS]
  const habits = new Map<string, Habit>()
  const haveSpoken = new WeakSet<RaidLobbyMember>()
  let turn = 0

  function bring(count: number, come: (id: string) => void): void {
    const free = trainers.filter((id) => !findLobbyOf(data, id)).slice(0, count)
    trainers.push(...trainers.splice(0, count))
    const habit = HABITS[turn++ % HABITS.length]!
    for (const [index, id] of free.entries()) {
      habits.set(id, index ? 'accepts' : habit)
      come(id)
    }
  }

  function hostFor({ place, declinedGymIds }: Seeker): void {
    const gyms = findObjectsWithin(mapObjects, getBoundsAroundPoint(5000, place), ['MRL_GYM'], false)
    const gym = gyms.find(
      (gym) =>
        !declinedGymIds.includes(gym.id) && canHostRaid({ ...Object(gym.mrlGym), raid: readRaid(gym) }, {}),
    )
    if (gym) bring(1, (id) => startHosting(data, id, gym.id))
  }

  function answer({ id: lobbyId }: RaidLobby, { personId }: RaidLobbyMember): void {
    const habit = habits.get(personId)
    if (habit === 'accepts') acceptLobby(control.contextOf(personId), lobbyId)
    if (habit === 'declines') leaveLobby(data, personId)
  }

  function talk({ chat, members }: RaidLobby, trainer: RaidLobbyMember): void {
    const { personId } = trainer
    joinPlaceChat(data, personId, chat)
    if (haveSpoken.has(trainer)) return
    haveSpoken.add(trainer)
    const metadata = { cannedTextKey: WORDS[members.indexOf(trainer)] }
    const message = writeMessage('', { messageType: 'canned', metadata })
    postMessage(control.contextOf(personId), getPlaceChannelId(chat), personId, message)
  }

  function play(): void {
    const isNeeded = (id: string) => findLobbyOf(data, id)?.members.some((member) => !isTrainer(member))
    for (const id of TRAINERS) if (!isNeeded(id)) leaveTeamUp(data, id)
    const online = new Set([...data.realtime.connections].map(({ person }) => person))
    const patience = PATIENCE[online.size > 1 ? 'others' : 'alone']
    const seeker = teamUp.seekers.find(({ since, isAway }) => !isAway && isSince(since, patience))
    if (seeker) hostFor(seeker)
    for (const lobby of teamUp.lobbies) {
      const { status, statusSince, members } = lobby
      if (status === 'SEARCHING' && !isTrainer(members[0]!) && isSince(statusSince, patience))
        bring(3, (id) => joinQueue(data, id, members[0]!.place))
      for (const trainer of members.filter(isTrainer)) {
        const { isHost, hasAccepted } = trainer
        const isAsked = !hasAccepted && status === (isHost ? 'PENDING_HOST' : 'PENDING_JOINERS')
        if (isAsked && isSince(statusSince, THOUGHT)) answer(lobby, trainer)
        if (status === 'ACTIVE' && isSince(statusSince, THOUGHT * (1 + members.indexOf(trainer))))
          talk(lobby, trainer)
      }
    }
  }
  return setInterval(play, 1000).unref()
}

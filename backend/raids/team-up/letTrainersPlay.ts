import { getBoundsAroundPoint } from '../../../src/core/geo/bounds'
import type { LatLng } from '../../../src/core/geo/LatLng'
import { findUser } from '../../accounts/accounts'
import { postMessage } from '../../chat/messages/postMessage'
import { writeMessage } from '../../chat/messages/StoredMessage'
import { getPlaceChannelId } from '../../chat/places/placeChannelId'
import { joinPlaceChat } from '../../chat/places/placeChats'
import type { Backend } from '../../createBackend'
import { findObjectsWithin } from '../../map/objects/findObjects'
import { placeRaidWithin } from '../../map/objects/placeRaidWithin'
import { readRaid } from '../../map/objects/readRaid'
import { acceptLobby, joinQueue, leaveLobby, leaveTeamUp, startHosting } from './matchmaker'
import type { RaidLobby, RaidLobbyMember } from './RaidLobby'

type Habit = 'accepts' | 'declines' | 'is silent'

/** Who comes to a raid that somebody hosts: at first all play along. */
const JOINERS: Record<string, Habit>[] = [
  { 'ines-costa': 'accepts', 'rohan-patel': 'accepts', 'mei-zhang': 'accepts' },
  { 'ines-costa': 'accepts', 'rohan-patel': 'declines', 'mei-zhang': 'accepts' },
  { 'ines-costa': 'accepts', 'rohan-patel': 'accepts', 'mei-zhang': 'is silent' },
]

/** Who hosts a raid for somebody who waits for one. */
const HOSTS: [id: string, habit: Habit][] = [
  ['kenji-tanaka', 'accepts'],
  ['niamh-quinn', 'declines'],
  ['nils-berg', 'is silent'],
]

const TRAINERS = [...Object.keys(JOINERS[0]!), ...HOSTS.map(([id]) => id)]

/** In milliseconds. The other trainers leave people time to find each other. */
const PATIENCE = 6000
const THOUGHT = 3000

/**
 * Gives whoever hosts or joins a raid somebody to play with: made-up trainers come, accept, decline and fall silent. Where
 * other people have come meanwhile, they stay away.
 */
export function letTrainersPlay({ data }: Backend): void {
  const { teamUp } = data
  const hostings = new Map<string, number>()
  const joinings = new Map<string, number>()
  const takeTurn = <Turn>(turns: readonly Turn[], taken: Map<string, number>, personId: string): Turn => {
    const count = taken.get(personId) ?? 0
    taken.set(personId, count + 1)
    return turns[count % turns.length]!
  }
  const habits = new Map<string, Habit>()
  const contextOf = (personId: string) => ({
    data,
    caller: findUser(data.accounts, personId),
    origin: 'http://localhost',
  })
  const isTrainer = ({ personId }: { personId: string }) => TRAINERS.includes(personId)

  function hostFor(personId: string, place: LatLng): void {
    const [hostId, habit] = takeTurn(HOSTS, joinings, personId)
    const around = getBoundsAroundPoint(100, place)
    placeRaidWithin(data.mapObjects, around)
    const gym = findObjectsWithin(data.mapObjects, around, ['MRL_GYM'], false).find(
      (gym) => readRaid(gym)?.bossName,
    )
    leaveTeamUp(data, hostId)
    habits.set(hostId, habit)
    if (gym) startHosting(data, hostId, gym.id)
  }

  function joinWith({ personId, place }: RaidLobbyMember): void {
    for (const [joinerId, habit] of Object.entries(takeTurn(JOINERS, hostings, personId))) {
      leaveTeamUp(data, joinerId)
      habits.set(joinerId, habit)
      joinQueue(data, joinerId, place)
    }
  }

  function answer({ personId }: RaidLobbyMember, { id, chat, members }: RaidLobby): void {
    const habit = habits.get(personId)
    if (habit === 'declines') leaveLobby(data, personId)
    if (habit !== 'accepts') return
    acceptLobby(contextOf(personId), personId, id)
    if (!members.find((member) => member.personId === personId)!.isHost) return
    for (const trainer of members.filter(isTrainer)) joinPlaceChat(data, trainer.personId, chat)
    const metadata = { cannedTextKey: 'hello' }
    postMessage(
      contextOf(personId),
      getPlaceChannelId(chat),
      personId,
      writeMessage('', { messageType: 'canned', metadata }),
    )
  }

  const isDue = (since: number, after: number) => Date.now() - since >= after
  const play = () => {
    const waiting = teamUp.seekers.find((seeker) => !isTrainer(seeker) && isDue(seeker.since, PATIENCE))
    if (waiting) hostFor(waiting.personId, waiting.place)
    for (const lobby of teamUp.lobbies) {
      const { status, statusSince, members } = lobby
      const host = members.find(({ isHost }) => isHost)
      if (status === 'SEARCHING' && host && !isTrainer(host) && isDue(statusSince, PATIENCE)) joinWith(host)
      if (!isDue(statusSince, THOUGHT)) continue
      const asked = members.filter((member) => isTrainer(member) && !member.hasAccepted)
      if (status === 'PENDING_JOINERS') for (const joiner of asked) if (!joiner.isHost) answer(joiner, lobby)
      if (status === 'PENDING_HOST' && host && asked.includes(host)) answer(host, lobby)
    }
    // Those whom nobody needs any more go.
    for (const seeker of teamUp.seekers.filter(isTrainer))
      if (isDue(seeker.since, 10 * PATIENCE)) leaveTeamUp(data, seeker.personId)
  }
  setInterval(play, 1000).unref()
}

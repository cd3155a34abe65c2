import type { TextKey } from '@/core/i18n/TextKey'
import { findMember, type TeamUpStatus } from '../status/TeamUpFragment'

interface Waiting {
  header: TextKey
  /** How many are in the queue, how many have joined, or just a text. */
  subtitle: 'TRAINERS_IN_QUEUE' | 'TRAINERS_JOINED' | 'RETURNING_YOU_TO_THE_QUEUE'
  /** The name by which the backend is told that the person leaves from there. Without it, they can't leave. */
  leavingSource?: string
  /** It can take a while, so people may do something else in the meantime. */
  isLong?: boolean
}

interface JoinerScreen {
  /** From 1 to 3. */
  step: number
  /** Missing while the person has an offer to answer. */
  waiting?: Waiting
}

const QUEUE = {
  header: 'FINDING_A_RAID_GROUP_FOR_YOU',
  subtitle: 'TRAINERS_IN_QUEUE',
  leavingSource: 'JoinerFindRaidQueue',
} as const

const DECLINED: JoinerScreen = {
  step: 3,
  waiting: {
    header: 'SORRY_THE_HOST_DECLINED',
    subtitle: 'RETURNING_YOU_TO_THE_QUEUE',
    leavingSource: 'JoinerHostDeclined',
  },
}

/** For those who have accepted, by the status of the lobby. */
const ACCEPTED: Record<string, JoinerScreen> = {
  PENDING_JOINERS: {
    step: 2,
    waiting: {
      header: 'WAITING_FOR_OTHERS_TO_JOIN',
      subtitle: 'TRAINERS_JOINED',
      leavingSource: 'JoinerPendingJoiners',
    },
  },
  SEARCHING: {
    step: 3,
    waiting: {
      header: 'WAITING_FOR_OTHERS_TO_JOIN',
      subtitle: 'TRAINERS_JOINED',
      leavingSource: 'JoinerPendingExtraJoiners',
    },
  },
  PENDING_HOST: {
    step: 3,
    waiting: { header: 'WAITING_FOR_THE_HOST_TO_ACCEPT', subtitle: 'TRAINERS_JOINED' },
  },
}

/** What a joiner sees. `hasHostDeclined` is true for a moment after that has happened. */
export function chooseJoinerScreen(
  { queueing, lobby }: Pick<TeamUpStatus, 'queueing' | 'lobby'>,
  userId: string,
  hasHostDeclined: boolean,
): JoinerScreen {
  if (hasHostDeclined) return DECLINED
  if (queueing) return { step: 1, waiting: { ...QUEUE, isLong: true } }
  const accepted = lobby?.mapObject?.mrlGym && ACCEPTED[lobby.lobbyStatus]
  if (!accepted) return { step: 3, waiting: QUEUE }
  return findMember(lobby, userId)?.accepted ? accepted : { step: 2 }
}

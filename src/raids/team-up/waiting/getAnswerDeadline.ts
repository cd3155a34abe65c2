import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import type { TeamUpLobby } from '../status/TeamUpFragment'

/** For how long an offer stands, and then the joiners' request to its host. */
export const ANSWER_WINDOW_MS = TimeMs.MINUTE

/** Until when the person can answer, by the clock of this device. */
export const getAnswerDeadline = ({ statusTimestamp }: Pick<TeamUpLobby, 'statusTimestamp'>): number =>
  toDeviceTime(statusTimestamp) + ANSWER_WINDOW_MS

import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import type { TeamUpLobby } from '../status/TeamUpFragment'

/** How long people have to answer an offer, and then the host to answer the joiners. */
export const ANSWER_WINDOW_MS = TimeMs.MINUTE

/** The time until which the person can answer, by this device's clock. */
export const getAnswerDeadline = ({ statusTimestamp }: Pick<TeamUpLobby, 'statusTimestamp'>): number =>
  toDeviceTime(statusTimestamp) + ANSWER_WINDOW_MS

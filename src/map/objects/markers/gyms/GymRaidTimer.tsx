import { useCallback, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { RefreshAt } from '@/core/time/RefreshAt'
import { TimeMs } from '@/core/time/TimeMs'
import { fetchMapObjectOnce } from '@/map/objects/record/fetchMapObjectOnce'
import { removeRaidFromGym } from '@/map/objects/record/removeRaidFromGym'
import { type GymRaidPhase, getGymRaidPhase, type RaidTimes } from '@/raids/rules/getGymRaidPhase'

/** The backend may be a little late. */
const GRACE_MS = 3 * TimeMs.SECOND

/** An ended raid stays ended. */
const PHASE_ENDS: Partial<Record<GymRaidPhase, keyof RaidTimes>> = {
  'raid-start': 'startTime',
  'raid-egg': 'hatchTime',
  'raid-boss': 'endTime',
}

interface Props {
  mapObjectId: string
  raid: RaidTimes
  /** The gym is to be drawn anew. */
  onPhaseEnd: () => void
}

/**
 * Brings a gym up to date when its raid comes to the next phase, or has ended and the backend still has it. The backend
 * is asked once for each phase, however many show the gym. Give it a `key` for each raid.
 */
export function GymRaidTimer({ mapObjectId, raid, onPhaseEnd }: Props) {
  const environment = useRelayEnvironment()
  const [start] = useState(Date.now)
  // Only the timer ends a phase: whoever draws the gym between the end and the question must not prevent that.
  const [phase, setPhase] = useState(() => getGymRaidPhase(raid))
  const { startTime, hatchTime, endTime } = raid
  const phaseEnd = PHASE_ENDS[phase]

  const finishPhase = useCallback(() => {
    const next = getGymRaidPhase({ startTime, hatchTime, endTime })
    setPhase(next)
    onPhaseEnd()
    if (phase === 'raid-boss') removeRaidFromGym(environment, mapObjectId)
    else fetchMapObjectOnce(environment, mapObjectId, `${next} ${endTime}`)
  }, [environment, mapObjectId, phase, startTime, hatchTime, endTime, onPhaseEnd])

  const refreshAt = (phaseEnd ? Date.parse(raid[phaseEnd]!) : start) + GRACE_MS
  return <RefreshAt key={phase} refreshAt={refreshAt} onFinished={finishPhase} />
}

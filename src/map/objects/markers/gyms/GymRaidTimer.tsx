import { useCallback, useEffect, useMemo, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { findNextMoment } from '@/core/time/findNextMoment'
import { RefreshAt } from '@/core/time/RefreshAt'
import { TimeMs } from '@/core/time/TimeMs'
import { getGymRaidPhase, type RaidTimes } from '@/raids/rules/getGymRaidPhase'
import { fetchMapObjectOnce } from '../../../record/fetchMapObjectOnce'
import { removeRaidFromGym } from '../../../record/removeRaidFromGym'

/** The backend may be a little late. */
const GRACE_MS = 3 * TimeMs.SECOND

interface Props {
  /** The same list as long as nothing in it has changed. */
  gyms: readonly { readonly id: string; readonly raid?: RaidTimes | null }[]
  /** Gyms are to be drawn anew. */
  onPhaseEnd?: () => void
}

/**
 * Brings gyms up to date when their raids come to the next phase, or have ended and the backend still has them. The
 * backend is asked once for each phase, however many show the gym.
 */
export function GymRaidTimer({ gyms, onPhaseEnd }: Props) {
  const environment = useRelayEnvironment()
  const [finished, setFinished] = useState(0)
  // The phases until this moment are done with. It lies as far back as the backend may be late.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other gyms come as they are now
  const since = useMemo(() => Math.max(Date.now() - GRACE_MS, finished), [gyms, finished])
  const next = useMemo(() => {
    const times = gyms.flatMap(({ raid }) => [raid?.startTime, raid?.hatchTime, raid?.endTime])
    return findNextMoment(times, since)
  }, [gyms, since])

  useEffect(() => {
    const askForEnded = () => {
      for (const { id, raid } of gyms) {
        const hasEnded = getGymRaidPhase(raid, Date.now() - GRACE_MS) === 'raid-end'
        if (hasEnded) fetchMapObjectOnce(environment, id, `raid-end ${raid!.endTime}`)
      }
    }
    const timer = setTimeout(askForEnded, GRACE_MS)
    return () => clearTimeout(timer)
  }, [environment, gyms])

  const finishPhases = useCallback(() => {
    const now = Math.max(Date.now() - GRACE_MS, next!)
    for (const { id, raid } of gyms) {
      const [former, phase] = [getGymRaidPhase(raid, since), getGymRaidPhase(raid, now)]
      if (former === phase) continue
      if (former === 'raid-boss') removeRaidFromGym(environment, id)
      else fetchMapObjectOnce(environment, id, `${phase} ${raid!.endTime}`)
    }
    setFinished(now)
    onPhaseEnd?.()
  }, [environment, gyms, since, next, onPhaseEnd])

  return next && <RefreshAt key={next} refreshAt={next + GRACE_MS} onFinished={finishPhases} />
}

import { useCallback, useEffect, useMemo, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { findNextMoment } from '@/core/time/findNextMoment'
import { getBackendNow } from '@/core/time/getBackendNow'
import { RefreshAt } from '@/core/time/RefreshAt'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { getGymRaidPhase, type RaidTimes } from '@/raids/rules/getGymRaidPhase'
import { fetchMapObjectOnce } from '../../../record/fetchMapObjectOnce'
import { removeRaidFromGym } from '../../../record/removeRaidFromGym'

/** How long to wait after the end of a phase, since the backend may update the raid a little late. */
const GRACE_MS = 3 * TimeMs.SECOND

interface Props {
  /** Must be the same list as long as nothing in it has changed: a new one restarts the timer. */
  gyms: readonly { readonly id: string; readonly raid?: RaidTimes | null }[]
  /** Called when a phase has ended, so that the gyms are rendered again. */
  onPhaseEnd?: () => void
}

/**
 * Updates gyms when their raid reaches the next phase, or has ended while the backend still sends it. Only one request
 * is sent for each phase, however many components show the gym.
 */
export function GymRaidTimer({ gyms, onPhaseEnd }: Props) {
  const environment = useRelayEnvironment()
  const [finished, setFinished] = useState(0)
  // Changes of phase before this moment are done. It starts `GRACE_MS` in the past, since the backend may be late.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list of gyms starts at the present time
  const since = useMemo(() => Math.max(getBackendNow() - GRACE_MS, finished), [gyms, finished])
  const next = useMemo(() => {
    const times = gyms.flatMap(({ raid }) => [raid?.startTime, raid?.hatchTime, raid?.endTime])
    return findNextMoment(times, since)
  }, [gyms, since])

  useEffect(() => {
    const askForEnded = () => {
      for (const { id, raid } of gyms) {
        const hasEnded = getGymRaidPhase(raid, getBackendNow() - GRACE_MS) === 'raid-end'
        if (hasEnded) fetchMapObjectOnce(environment, id, `raid-end ${raid!.endTime}`)
      }
    }
    const timer = setTimeout(askForEnded, GRACE_MS)
    return () => clearTimeout(timer)
  }, [environment, gyms])

  const finishPhases = useCallback(() => {
    const now = Math.max(getBackendNow() - GRACE_MS, next!)
    for (const { id, raid } of gyms) {
      const [former, phase] = [getGymRaidPhase(raid, since), getGymRaidPhase(raid, now)]
      if (former === phase) continue
      if (former === 'raid-boss') removeRaidFromGym(environment, id)
      else fetchMapObjectOnce(environment, id, `${phase} ${raid!.endTime}`)
    }
    setFinished(now)
    onPhaseEnd?.()
  }, [environment, gyms, since, next, onPhaseEnd])

  return next && <RefreshAt key={next} refreshAt={toDeviceTime(next + GRACE_MS)} onFinished={finishPhases} />
}

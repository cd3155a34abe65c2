import { useCallback, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { logFailure } from '@/core/graphql/logFailure'
import { RefreshAt } from '@/core/time/RefreshAt'
import { TimeMs } from '@/core/time/TimeMs'
import { fetchMapObjectById } from '@/map/objects/record/fetchMapObjectById'
import { removeRaidFromGym } from '@/map/objects/record/removeRaidFromGym'
import type { GymRaidPhase } from '@/raids/rules/getGymRaidPhase'

/** The backend may be a little late. */
const GRACE_MS = 3 * TimeMs.SECOND

interface Props {
  mapObjectId: string
  phase: GymRaidPhase
  /** When the phase ends. An ended raid stays ended. */
  endsAt: string | undefined
  onPhaseEnd: () => void
}

/**
 * Brings a gym up to date once, when a phase of its raid is over or the raid itself has ended. Give it a `key` for each
 * phase.
 */
export function GymRaidTimer({ mapObjectId, phase, endsAt, onPhaseEnd }: Props) {
  const environment = useRelayEnvironment()
  const [refreshAt] = useState(() => (endsAt ? Date.parse(endsAt) : Date.now()) + GRACE_MS)
  const refresh = useCallback(() => {
    if (phase === 'raid-boss') return removeRaidFromGym(environment, mapObjectId)
    onPhaseEnd()
    fetchMapObjectById(environment, mapObjectId).catch((failure) =>
      logFailure('getMapObjectById_Query', failure),
    )
  }, [environment, mapObjectId, phase, onPhaseEnd])
  return <RefreshAt refreshAt={refreshAt} onFinished={refresh} />
}

import { useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { LatLng } from '@/core/geo/LatLng'
import { useJoinersInQueue } from './JoinersInQueueContext'
import { JoinRaidQueueMutation } from './status/JoinRaidQueueMutation'
import { LeaveRaidQueueMutation } from './status/LeaveRaidQueueMutation'

interface Answer {
  readonly mrlTeamUpActivity?: { readonly joinersInQueueByRadius?: number | null } | null
}

/** Begins and ends the person's wait for a raid. The response also says how many people are waiting near them. */
export function useRaidQueue() {
  const environment = useRelayEnvironment()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  return useMemo(() => {
    const update = (answer: Answer | null | undefined) => {
      const count = answer?.mrlTeamUpActivity?.joinersInQueueByRadius
      if (count != null) updateJoinersInQueueByRadius(count)
    }
    return {
      join: async (place: LatLng) => update(await JoinRaidQueueMutation.commit(environment, place)),
      leave: async (place: LatLng) => update(await LeaveRaidQueueMutation.commit(environment, place)),
    }
  }, [environment, updateJoinersInQueueByRadius])
}

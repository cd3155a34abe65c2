import { graphql } from 'react-relay'
import type { useCanHostRaid_mrlGym$data } from '@/__generated__/useCanHostRaid_mrlGym.graphql'
import { useClock } from '@/core/time/useClock'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { canHostRaid } from '../rules/canHostRaid'
import { useIsTeamUpEnabled } from '../team-up/useIsTeamUpEnabled'

// To use `useCanHostRaid`, spread this fragment with `@relay(mask: false)`.
void graphql`
  fragment useCanHostRaid_mrlGym on MRLGym {
    isEventGym
    location {
      latitude
      longitude
    }
    raid {
      bossName
      endTime
      rating
    }
  }
`

/** Whether the person, where they are now, can invite others to the raid of a gym. */
export function useCanHostRaid(
  gym: Omit<useCanHostRaid_mrlGym$data, ' $fragmentType'> | null | undefined,
): boolean {
  const isEnabled = useIsTeamUpEnabled()
  const position = useCurrentPosition()
  return useClock(() => Boolean(isEnabled && gym && position && canHostRaid(gym, position.coords)))
}

import { minBy } from 'es-toolkit'
import { useCallback } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { GymFlareTimer_me$key } from '@/__generated__/GymFlareTimer_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { RefreshAt } from '@/core/time/RefreshAt'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { removeBeaconFromGym } from '@/raids/flares/removeBeaconFromGym'

interface Props {
  flares: readonly { readonly id: string; readonly dropId: string; readonly expiresAt: string }[]
  me: GymFlareTimer_me$key
}

/** Removes the flares of other people when they expire. `BeaconCountdownTimer` removes the person's own. */
export function GymFlareTimer({ flares, ...props }: Props) {
  const environment = useRelayEnvironment()
  const me = useFragmentData(
    graphql`
      fragment GymFlareTimer_me on User {
        mrlBeacon {
          id
        }
      }
    `,
    props.me,
  )
  const ofOthers = flares.filter(({ id }) => id !== me.mrlBeacon?.id)
  const next = minBy(ofOthers, ({ expiresAt }) => parseTimestampMs(expiresAt))
  const { id, dropId } = next ?? {}
  const putOut = useCallback(() => removeBeaconFromGym(environment, dropId!, id!), [environment, dropId, id])
  return next && <RefreshAt key={id} refreshAt={toDeviceTime(next.expiresAt)} onFinished={putOut} />
}

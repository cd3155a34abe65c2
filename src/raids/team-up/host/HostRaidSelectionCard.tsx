import { useState } from 'react'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { BaseRaidCardWithInfoView } from '../../cards/BaseRaidCardWithInfoView'
import { needsRemotePass } from '../../rules/raidDistances'
import { TeamUpScreen } from '../TeamUpScreen'
import type { HostableRaid } from '../useHostableRaids'
import { ReadyToHostScreen } from './ReadyToHostScreen'
import { TooFarFromGymScreen } from './TooFarFromGymScreen'

interface Props {
  raid: HostableRaid
  startHosting: () => Promise<void>
  cancelHosting: (leavingSource: string) => void
}

/** The raid that the person wants to host. They have to be there, or play with a remote pass. */
export function HostRaidSelectionCard({ raid: { id, mrlGym }, startHosting, cancelHosting }: Props) {
  const distance = useDistanceKm(mrlGym!.location)
  const [hasRemotePass, setHasRemotePass] = useState(false)
  // Whoever moves is asked again.
  const [askedAt, setAskedAt] = useState(distance)
  if (askedAt !== distance) {
    setAskedAt(distance)
    setHasRemotePass(false)
  }
  const isThere = distance !== undefined && !needsRemotePass(distance)
  return (
    <TeamUpScreen step={1}>
      <BaseRaidCardWithInfoView mrlGym={mrlGym!}>
        {isThere || hasRemotePass ? (
          <ReadyToHostScreen dropId={id} startHosting={startHosting} cancelHosting={cancelHosting} />
        ) : (
          <TooFarFromGymScreen
            dropId={id}
            hostWithRemotePass={() => setHasRemotePass(true)}
            cancelHosting={cancelHosting}
          />
        )}
      </BaseRaidCardWithInfoView>
    </TeamUpScreen>
  )
}

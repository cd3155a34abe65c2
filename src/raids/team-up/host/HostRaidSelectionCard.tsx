import { useState } from 'react'
import { mayBeNearer } from '@/location/position/approximatePosition'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { BaseRaidCardWithInfoView } from '../../cards/BaseRaidCardWithInfoView'
import { needsRemotePass, REMOTE_RAID_PASS_DISTANCE_KM } from '../../rules/raidDistances'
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
  const position = useCurrentPosition()
  const distance = useDistanceKm(mrlGym!.location)
  const isNearby = distance !== undefined && !needsRemotePass(distance)
  // Once ready, they stay ready: even if a phone lies still, its position fluctuates.
  const [isReady, setIsReady] = useState(isNearby)
  if (isNearby && !isReady) setIsReady(true)
  return (
    <TeamUpScreen step={1}>
      <BaseRaidCardWithInfoView mrlGym={mrlGym!}>
        {isReady ? (
          <ReadyToHostScreen dropId={id} startHosting={startHosting} cancelHosting={cancelHosting} />
        ) : (
          <TooFarFromGymScreen
            dropId={id}
            isUnclear={
              distance !== undefined && mayBeNearer(position, distance, REMOTE_RAID_PASS_DISTANCE_KM)
            }
            hostWithRemotePass={() => setIsReady(true)}
            cancelHosting={cancelHosting}
          />
        )}
      </BaseRaidCardWithInfoView>
    </TeamUpScreen>
  )
}

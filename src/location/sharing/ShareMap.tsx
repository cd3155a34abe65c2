import { useEffect, useState } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { lazyPart } from '@/core/loading/lazyPart'
import { Poller } from '@/core/time/Poller'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { LOCATE_INTERVAL_MS, useLocateDevice } from './useLocateDevice'

const PeopleMap = lazyPart(() => import('@/map/people/PeopleMap'), UIDelayedSpinner)

/** The pane around it rises without a jerk before a map needs the phone's whole strength. */
const MAP_DELAY_MS = 200

export interface SharingPerson {
  id: string
  /** The name to show. */
  username?: string | null
  avatarUrl?: string | null
}

interface Props {
  person: SharingPerson
  place: LatLng | null
  /** Others see the person there already. */
  isRunning: boolean
}

/** Shows somebody where others see them, or would. While it is open, their place is kept fresh. */
export function ShareMap({ person, place, isRunning }: Props) {
  const locateDevice = useLocateDevice()
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsReady, MAP_DELAY_MS, true)
    return () => clearTimeout(timer)
  }, [])
  return (
    <>
      <Poller intervalTimeMs={LOCATE_INTERVAL_MS} pollingFn={locateDevice} />
      {isReady && (
        <PeopleMap
          center={place ?? undefined}
          zoom={isRunning ? 16 : 12}
          autoCenteringEnabled={!isRunning}
          people={place ? [{ id: person.id, name: person.username, avatarUrl: person.avatarUrl, place }] : []}
        />
      )}
    </>
  )
}

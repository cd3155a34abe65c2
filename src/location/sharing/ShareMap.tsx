import { useEffect, useState } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { lazyPart } from '@/core/loading/lazyPart'
import { Poller } from '@/core/time/Poller'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { LOCATE_INTERVAL_MS, useLocateDevice } from './useLocateDevice'

const PeopleMap = lazyPart(() => import('@/map/people/PeopleMap'), UIDelayedSpinner)

/** A map keeps the phone busy, so it loads only after the pane around it has slid in smoothly. */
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

/** Shows a person where others see them, or would. While it is open, their position is updated. */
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

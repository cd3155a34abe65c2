import type { LatLng } from '@/core/geo/LatLng'
import { Poller } from '@/core/time/Poller'
import { LatePeopleMap } from '../LatePeopleMap'
import { LOCATE_INTERVAL_MS, useLocateDevice } from '../useLocateDevice'

export interface SharingPerson {
  id: string
  /** The name to show. */
  username?: string | null
  avatarUrl?: string | null
}

interface Props {
  person: SharingPerson
  place: LatLng | null
  /** Whether others already see the person there. */
  isRunning: boolean
}

/** Shows people where others see them, or would see them. Updates their position while it is open. */
export function ShareMap({ person, place, isRunning }: Props) {
  const locateDevice = useLocateDevice()
  return (
    <>
      <Poller intervalTimeMs={LOCATE_INTERVAL_MS} pollingFn={locateDevice} />
      <LatePeopleMap
        center={place ?? undefined}
        zoom={isRunning ? 16 : 12}
        autoCenteringEnabled={!isRunning}
        people={place ? [{ id: person.id, name: person.username, avatarUrl: person.avatarUrl, place }] : []}
      />
    </>
  )
}

import { debounce } from 'es-toolkit'
import { type ComponentProps, type ReactNode, useCallback, useEffect, useMemo } from 'react'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { LiveLocationsMap } from './LiveLocationsMap'
import sheet from './MapWithSheet.module.css'
import { LOCATE_INTERVAL_MS, useLocateDevice } from './useLocateDevice'

const DEFAULT_REFRESH_MS = 20 * TimeMs.SECOND

interface Props extends Omit<ComponentProps<typeof LiveLocationsMap>, 'onMapIdle'> {
  /** The sheet below the map. */
  children: ReactNode
}

/** Follows people on a map, by sending the query around it again and again. */
export function FollowedPeople({ children, ...map }: Props) {
  const { getSetting } = useClientSettings()
  const refresh = useRefresh()
  const locateDevice = useLocateDevice()
  const refetch = useCallback(() => {
    locateDevice()
    refresh()
  }, [locateDevice, refresh])
  const refetchSoon = useMemo(() => debounce(refetch, TimeMs.SECOND), [refetch])
  useEffect(() => () => refetchSoon.cancel(), [refetchSoon])
  const interval = Number.parseInt(getSetting('fastMapPollingIntervalMs') ?? '', 10)

  return (
    <div className={sheet.panel}>
      <Poller intervalTimeMs={interval > 0 ? interval : DEFAULT_REFRESH_MS} pollingFn={refetch} />
      <Poller intervalTimeMs={LOCATE_INTERVAL_MS} pollingFn={locateDevice} />
      <div className={sheet.map}>
        <LiveLocationsMap {...map} onMapIdle={refetchSoon} />
      </div>
      {children}
    </div>
  )
}

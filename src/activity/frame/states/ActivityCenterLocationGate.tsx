import { type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import type { LatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { TimeMs } from '@/core/time/TimeMs'
import { type DevicePosition, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useLocationHelp } from '@/location/position/useLocationHelp'
import { ActivityCenterErrorState } from './ActivityCenterErrorState'
import { ActivityCenterLoadingSkeleton } from './ActivityCenterLoadingSkeleton'
import { findPosition } from './findPosition'
import { LatestPositionContext } from './LatestPositionContext'

type LocationGateState = 'loading' | 'geolocation-permission-error' | 'geolocation-error' | LatLng

const RECENT_MS = 5 * TimeMs.SECOND

const findRecentPlace = (known: DevicePosition | undefined): LatLng | undefined =>
  known && Date.now() - known.timestamp < RECENT_MS
    ? { lat: known.coords.latitude, lng: known.coords.longitude }
    : undefined

interface Props {
  /** By default, the skeleton of the list. */
  loading?: ReactNode
  children: (position: LatLng) => ReactNode
}

/** Finds the device's position for its children. Without one, it shows an error and what the person can do. */
export function ActivityCenterLocationGate({ loading = <ActivityCenterLoadingSkeleton />, children }: Props) {
  const { t } = useTranslation()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const { getCurrentPosition, getKnownPosition } = useCurrentLocation()
  const latest = useContext(LatestPositionContext)
  const showLocationHelp = useLocationHelp()
  const [state, setState] = useState<LocationGateState>(
    () => latest?.current ?? findRecentPlace(getKnownPosition()) ?? 'loading',
  )

  const locate = async () => {
    setState('loading')
    const position = await findPosition(getCurrentPosition)
    if (latest && position) latest.current = position
    setState(position ?? 'geolocation-error')
  }
  const enable = async () => {
    setState('loading')
    if ((await requestPermission('geolocation')) === 'granted') return locate()
    setState('geolocation-permission-error')
    showLocationHelp()
  }

  const start = useEffectEvent(async () => {
    if (typeof state === 'object') {
      if (latest) latest.current = state
      return
    }
    // Asks the system, as people can change the permission outside the app. Browsers without the Permissions API can't
    // tell, which must not count as a refusal.
    const canTell = isStandalone || 'permissions' in navigator
    const permission = await getPermissionState('geolocation', canTell)
    // A browser shows its own permission prompt when the position is read.
    const isOpen = isStandalone ? permission === 'granted' : permission !== 'denied'
    if (isOpen) await locate()
    else setState('geolocation-permission-error')
  })
  useEffect(() => void start(), [])

  const isAppActive = useIsAppActive()
  const lookAgain = useEffectEvent(() => {
    if (state === 'geolocation-permission-error') void start()
  })
  useEffect(() => {
    if (isAppActive) lookAgain()
  }, [isAppActive])

  if (state === 'loading') return loading
  if (state === 'geolocation-permission-error') {
    return (
      <ActivityCenterErrorState
        errorMessage={t('ACTIVITY_CENTER_PAGE_ENABLE_LOCATION_ERROR')}
        buttonText={t('ENABLE_LOCATION')}
        onButtonClick={enable}
      />
    )
  }
  if (state === 'geolocation-error') {
    return (
      <ActivityCenterErrorState
        errorMessage={t('SORRY_WE_CANT_FIND_YOUR_LOCATION')}
        buttonText={t('RELOAD')}
        onButtonClick={locate}
      />
    )
  }
  return children(state)
}

import type { HTMLAttributes } from 'react'
import { useNavigationProvider } from '@/core/device/NavigationContext'
import type { LatLng } from '@/core/geo/LatLng'
import { isEmbedded } from '@/core/host/hostBridge'
import { useReportFailure } from '../toasts/useReportFailure'
import { UILink } from './UILink'

interface Props extends HTMLAttributes<HTMLElement> {
  place: LatLng
}

/** Opens directions to a place. Inside a game it is a link, as nothing else can leave the game's web view. */
export function DirectionsLink({ place, ...element }: Props) {
  const { navigate, getUrlToLocation } = useNavigationProvider()
  const reportFailure = useReportFailure('DirectionsLink')
  const point = { latitude: place.lat, longitude: place.lng }
  if (isEmbedded) return <UILink {...element} href={getUrlToLocation(point)} openInNewTab />
  const go = () => navigate(point).catch((error) => reportFailure('navigate', 'go', error))
  return (
    <button
      {...element}
      type="button"
      onClick={(event) => {
        element.onClick?.(event)
        void go()
      }}
    />
  )
}

import type { HTMLAttributes } from 'react'
import { useNavigationProvider } from '@/core/device/NavigationContext'
import type { LatLng } from '@/core/geo/LatLng'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '../toasts/ToastContext'
import { UILink } from './UILink'

interface Props extends HTMLAttributes<HTMLElement> {
  place: LatLng
}

/** Opens directions to a place. Inside a game it is a link, as nothing else can leave the game's web view. */
export function DirectionsLink({ place, ...element }: Props) {
  const { t } = useTranslation()
  const { navigate, getUrlToLocation } = useNavigationProvider()
  const { showErrorToast } = useToast()
  const point = { latitude: place.lat, longitude: place.lng }
  if (isEmbedded) return <UILink {...element} href={getUrlToLocation(point)} openInNewTab />
  const go = () =>
    navigate(point).catch((error) => {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      logError('navigate', 'go', 'DirectionsLink', error)
    })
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

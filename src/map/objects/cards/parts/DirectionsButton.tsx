import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DirectionsIcon } from '@/ui/icons/DirectionsIcon'
import { DirectionsLink } from '@/ui/links/DirectionsLink'
import { CardIconButton } from './CardIconButton'
import styles from './CardIconButton.module.css'
import { useLeaveGameCheck } from './useLeaveGameCheck'

interface Props {
  location: Location | null | undefined
  /** Reported to analytics. Without it, nothing is reported. */
  mapObjectId?: string
  dataTestListId?: string
}

/** A link to the directions to a place. Renders nothing if its coordinates are unknown. */
export function DirectionsButton({ location, mapObjectId, dataTestListId }: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  const mayAct = useLeaveGameCheck()
  const place = toLatLng(location)
  if (!place) return null
  const name = t('DIRECTIONS')
  const icon = <DirectionsIcon />
  // Inside Morletta, a button only shows how to get the phone app. A link would leave the game.
  if (isEmbeddedInMrl) {
    return <CardIconButton name={name} icon={icon} dataTestListId={dataTestListId} onClick={mayAct} />
  }
  return (
    <DirectionsLink
      place={place}
      aria-label={name}
      className={styles.button}
      data-test-list-id={dataTestListId}
      onClick={(event) => {
        event.stopPropagation()
        if (mapObjectId) void trackClientAction('GetMapObjectDirections', { dropId: mapObjectId })
      }}
    >
      {icon}
    </DirectionsLink>
  )
}

import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DirectionsLink } from '@/ui/links/DirectionsLink'
import { CardIconButton } from './CardIconButton'
import styles from './CardIconButton.module.css'
import { DirectionsIcon } from './DirectionsIcon'
import { useBeforeAction } from './useBeforeAction'

interface Props {
  location: Location | null | undefined
  /** Told to analytics, where that is wanted. */
  mapObjectId?: string
  dataTestListId?: string
}

/** Leads somebody to a place. Where its coordinates are not known, there is nothing to press. */
export function DirectionsButton({ location, mapObjectId, dataTestListId }: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  const mayAct = useBeforeAction()
  const place = toLatLng(location)
  if (!place) return null
  const name = t('DIRECTIONS')
  const icon = <DirectionsIcon />
  // A link would lead out of the creature game, whatever the guard says.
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

import { useTranslation } from 'react-i18next'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { UIText } from '@/ui/text/UIText'
import { ContentHint } from './content-rules/ContentHint'
import type { ContentViolation } from './content-rules/contentViolations'
import styles from './LocationSection.module.css'
import type { MeetupFormState } from './MeetupFormState'

interface Props {
  state: MeetupFormState
  violations: readonly ContentViolation[]
}

/** Where people meet. */
export function LocationSection({ state: { location, quillmarLiveEvent }, violations }: Props) {
  const { t } = useTranslation()
  const { name, formattedAddress, latitude, longitude } = location ?? {}
  const title =
    name || formattedAddress || (latitude && longitude && `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`)
  const isRefused = violations.some((violation) =>
    ['isRestrictedLocation', 'isInappropriateAddress'].includes(violation),
  )
  const distance = quillmarLiveEvent?.restrictTaggingByLocation && quillmarLiveEvent.geofenceRadiusMeters
  if (!title) return null
  return (
    <div>
      <FieldLabel>{t('LOCATION').toUpperCase()}</FieldLabel>
      <div className={styles.place}>
        <LocationPinIcon className={styles.icon} />
        <div className={styles.names}>
          <UIText weight="bold" color="dark">
            {title}
          </UIText>
          {formattedAddress && formattedAddress !== title && (
            <UIText variant="h5" color="medium">
              {formattedAddress}
            </UIText>
          )}
        </div>
      </div>
      {isRefused && (
        <ContentHint text="PLEASE_MAKE_SURE_ENTITY_FIELD_COMPLIES" values={{ field: t('LOCATION') }} />
      )}
      {violations.includes('isQuillmarLiveEventGeofenceViolation') && distance && (
        <ContentHint text="INVALID_MEETUP_LOCATION_LIVE_EVENT_GEOFENCE" values={{ distance }} />
      )}
    </div>
  )
}

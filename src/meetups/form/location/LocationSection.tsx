import closeCircle from 'ionicons/svg/close-circle.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { getLocationLines } from '@/map/location-picker/getLocationLines'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { ContentHint } from '@/ui/content-rules/ContentHint'
import type { ContentViolation } from '@/ui/content-rules/contentViolations'
import { FieldButton } from '@/ui/inputs/FieldButton'
import { TestIds } from '@/ui/test-ids'
import type { MeetupForm } from '../useMeetupForm'
import styles from './LocationSection.module.css'

interface Props {
  form: MeetupForm
  /** Whether people meet at a map object, which stays where it is. */
  isPoiEvent: boolean
  violations: readonly ContentViolation[]
  openMap: () => void
}

/** Where people meet. */
export function LocationSection({ form: { state, update }, isPoiEvent, violations, openMap }: Props) {
  const { t } = useTranslation()
  const { location, quillmarLiveEvent } = state
  if (isPoiEvent && !location) return null
  const [title, ...details] = getLocationLines(location)
  const isRefused = violations.some((violation) =>
    ['isRestrictedLocation', 'isInappropriateAddress'].includes(violation),
  )
  const distance = quillmarLiveEvent?.restrictTaggingByLocation && quillmarLiveEvent.geofenceRadiusMeters
  return (
    <div>
      {isPoiEvent ? (
        <FieldButton label={toCapitals(t('LOCATION'))} text={title} />
      ) : (
        <FieldButton
          label={toCapitals(t('LOCATION_OPTIONAL'))}
          text={title}
          placeholder={t('EG_FERRY_BUILDING')}
          details={details}
          onClick={openMap}
          dataTestId={TestIds.LocationLabelId}
          end={
            title && (
              <UIIconButton
                icon={closeCircle}
                size={24}
                color="dark"
                aria-label={t('CLEAR')}
                className={styles.clear}
                dataTestId={TestIds.ClearLocationBtnId}
                onClick={() => update({ location: undefined })}
              />
            )
          }
        />
      )}
      {isRefused && <ContentHint text="PLEASE_MAKE_SURE_LOCATION_COMPLIES" />}
      {violations.includes('isQuillmarLiveEventGeofenceViolation') && Boolean(distance) && (
        <ContentHint
          text="INVALID_MEETUP_LOCATION_LIVE_EVENT_GEOFENCE"
          values={{ count: distance, distance }}
        />
      )}
    </div>
  )
}

import { useEffect, useEffectEvent, useRef } from 'react'
import { graphql } from 'react-relay'
import type { QuillmarLiveEventsDropdownFragment_quillmarLiveEvents$key } from '@/__generated__/QuillmarLiveEventsDropdownFragment_quillmarLiveEvents.graphql'
import type { Location } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { DrawerSelector } from '@/ui/pickers/DrawerSelector'
import { useToast } from '@/ui/toasts/ToastContext'
import type { MeetupFormLiveEvent } from '../MeetupFormState'
import { isQuillmarLiveEventDisabled } from './isQuillmarLiveEventDisabled'
import { LiveEventLabel } from './LiveEventLabel'

export interface LiveEventChoice {
  /** Where the meetup is, as far as that is known. */
  currentMeetupLocation: Location | undefined
  selectedQuillmarLiveEventId: string | undefined
  selectQuillmarLiveEvent: (liveEvent: MeetupFormLiveEvent | null) => void
}

interface Props extends LiveEventChoice {
  quillmarLiveEvents: QuillmarLiveEventsDropdownFragment_quillmarLiveEvents$key
}

/** Selects a live event for the meetup. It is deselected if the meetup moves too far away from it. */
export function QuillmarLiveEventsDropdownFragment({
  currentMeetupLocation,
  selectedQuillmarLiveEventId,
  selectQuillmarLiveEvent,
  ...props
}: Props) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const liveEvents = useFragmentData(
    graphql`
      fragment QuillmarLiveEventsDropdownFragment_quillmarLiveEvents on QuillmarLiveEvent
      @relay(plural: true) {
        id
        eventName
        startTimestamp
        endTimestamp
        localStartTime
        localEndTime
        location {
          latitude
          longitude
        }
        restrictTaggingByLocation
        geofenceRadiusMeters
      }
    `,
    props.quillmarLiveEvents,
  )

  const { latitude, longitude } = currentMeetupLocation ?? {}
  const checked = useRef({ latitude, longitude })
  const checkArea = useEffectEvent(() => {
    const tagged = liveEvents.find(({ id }) => id === selectedQuillmarLiveEventId)
    if (!tagged || !isQuillmarLiveEventDisabled(tagged, currentMeetupLocation)) return
    const quillmarLiveEventName = tagged.eventName
    showFeedbackToast(
      t('NEW_MEETUP_LOCATION_OUT_OF_GEOFENCE_RANGE', { quillmarLiveEventName }),
      'none',
      false,
      true,
    )
    selectQuillmarLiveEvent(null)
  })
  useEffect(() => {
    // Only a move is checked: a saved meetup keeps its live event, even one that is too far away.
    if (checked.current.latitude === latitude && checked.current.longitude === longitude) return
    checked.current = { latitude, longitude }
    checkArea()
  }, [latitude, longitude])

  const explainWhyDisabled = (id: string) => {
    const liveEvent = liveEvents.find((liveEvent) => liveEvent.id === id)
    const distance = liveEvent?.geofenceRadiusMeters
    if (!distance || !isQuillmarLiveEventDisabled(liveEvent, currentMeetupLocation)) return
    showFeedbackToast(
      t('INVALID_MEETUP_LOCATION_LIVE_EVENT_GEOFENCE', { count: distance, distance }),
      'mapPin',
      false,
      true,
    )
  }

  return (
    <div>
      <FieldLabel>{toCapitals(t('LIVE_EVENT_TAGGING_LABEL'))}</FieldLabel>
      <DrawerSelector<MeetupFormLiveEvent>
        options={liveEvents.map((liveEvent) => {
          const isTooFar = isQuillmarLiveEventDisabled(liveEvent, currentMeetupLocation)
          return {
            id: liveEvent.id,
            name: liveEvent.eventName ?? '',
            value: liveEvent,
            disabled: isTooFar,
            renderLabel: () => <LiveEventLabel {...liveEvent} isTooFar={isTooFar} />,
          }
        })}
        selectedOptionId={selectedQuillmarLiveEventId}
        selectOption={selectQuillmarLiveEvent}
        placeholder={t('LIVE_EVENT_TAGGING_PLACEHOLDER')}
        drawerTitle={t('LINK_A_LIVE_EVENT_TO_YOUR_MEETUP')}
        drawerEmptyStateText={t('LIVE_EVENT_TAGGING_DRAWER_EMPTY_STATE')}
        onClickRadioItem={({ id }) => explainWhyDisabled(id)}
      />
    </div>
  )
}

import { graphql } from 'react-relay'
import type { PublicMeetup_event$key } from '@/__generated__/PublicMeetup_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useClock } from '@/core/time/useClock'
import { PublicDownloadButton } from '../frame/PublicDownloadButton'
import { useAppLink } from '../get-the-app/AppLinkContext'
import { buildMeetupAppLink } from './buildMeetupAppLink'
import { PublicEventDetails } from './PublicEventDetails'

interface Props {
  event: PublicMeetup_event$key
  /** The id by which the app finds the meetup on its map. */
  mapObjectId?: string
  buttonText: string
}

/** A meetup, and the button for what people can do with it in the app. */
export function PublicMeetup({ mapObjectId, buttonText, ...props }: Props) {
  const event = useFragmentData(
    graphql`
      fragment PublicMeetup_event on PublicEvent {
        id
        clubId
        eventEndTime
        mapObjectLocation {
          latitude
          longitude
        }
        ...PublicEventDetails_event
      }
    `,
    props.event,
  )
  // Nothing else tells people without an account that a meetup was moved or called off.
  useRefreshAfterAbsence()
  const openQRCodeDownloadDialog = useAppLink(buildMeetupAppLink(event, mapObjectId))
  const endTime = event.eventEndTime
  // Renders the times again when people come back to the page after a flight.
  useClock(() => new Date().getTimezoneOffset())
  const eventHasEnded = useClock((now) => Boolean(endTime) && toDeviceTime(endTime!) < now)
  return (
    <>
      <PublicEventDetails
        event={event}
        eventHasEnded={eventHasEnded}
        onDownloadQuillmarClick={openQRCodeDownloadDialog}
      />
      <PublicDownloadButton
        openQRCodeDownloadDialog={openQRCodeDownloadDialog}
        isDisabled={eventHasEnded}
        buttonText={buttonText}
      />
    </>
  )
}

import { graphql } from 'react-relay'
import type { PublicMeetup_event$key } from '@/__generated__/PublicMeetup_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { buildClubEventDeepLink } from '@/core/navigation/deep-links/buildClubEventDeepLink'
import { buildMapObjectDeepLink } from '@/core/navigation/deep-links/buildMapObjectDeepLink'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useClock } from '@/core/time/useClock'
import { PublicPage } from '../frame/PublicPage'
import { PublicEventDetails } from './PublicEventDetails'
import { PublicMeetupLoadError } from './PublicMeetupLoadError'

interface Props {
  /** There may be none with the id of the address. */
  event: PublicMeetup_event$key | null | undefined
  /** The app finds the meetup there. Without it, it is among those of its group. */
  mapObjectId?: string
  buttonText: string
}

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
  const endTime = event?.eventEndTime
  const eventHasEnded = useClock((now) => Boolean(endTime) && toDeviceTime(endTime!) < now)
  if (!event) {
    return (
      <PublicPage>
        <PublicMeetupLoadError />
      </PublicPage>
    )
  }
  const { id, clubId, mapObjectLocation: location } = event
  const appLink = mapObjectId
    ? buildMapObjectDeepLink({ mapObjectId, location, game: '' })
    : buildClubEventDeepLink(clubId ?? '', id)
  return (
    <PublicPage appLink={appLink} buttonText={buttonText} eventHasEnded={eventHasEnded}>
      <PublicEventDetails event={event} eventHasEnded={eventHasEnded} />
    </PublicPage>
  )
}

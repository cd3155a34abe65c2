import { graphql } from 'react-relay'
import type { DateTimeAndLocation_event$key } from '@/__generated__/DateTimeAndLocation_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useClock } from '@/core/time/useClock'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { getEventDateRange, getEventTimeRange } from '../../model/formatMeetupTimes'
import { getMeetupPlace } from './getMeetupPlace'
import { getPlaceLines } from './getPlaceLines'
import { useCanEditHere } from './useCanEditHere'
import { WhenAndWhere } from './WhenAndWhere'

/** When and where the meetup is, with edit buttons for people who run its group. */
export function DateTimeAndLocation(props: { event: DateTimeAndLocation_event$key }) {
  const { address, dropId, place } = useFragmentData(
    graphql`
      fragment DateTimeAndLocation_event on Event {
        address
        dropId
        place {
          name
          formattedAddress
          stateShortName
          cityLongName
          countryShortName
        }
      }
    `,
    props.event,
  )
  const { event, open } = useEventRenderer()
  // They change when the phone wakes up in another time zone.
  const dates = useClock(() => getEventDateRange(event))
  const times = useClock(() => getEventTimeRange(event))
  const point = getMeetupPlace(event.location)
  const edit = useCanEditHere() ? () => open('edit') : undefined
  return (
    <WhenAndWhere
      when={[dates, times]}
      where={event.location ? getPlaceLines(point, place, address) : null}
      point={point}
      onEditTime={edit}
      // A meetup at a map object can't be moved to another place.
      onEditPlace={dropId ? undefined : edit}
    />
  )
}

import { graphql } from 'react-relay'
import type { EventDetails_event$key } from '@/__generated__/EventDetails_event.graphql'
import type { EventDetails_me$key } from '@/__generated__/EventDetails_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIText } from '@/ui/text/UIText'
import { AttendingSection } from '../actions/AttendingSection'
import type { EntryData } from '../actions/EventRendererContext'

interface Props {
  event: EventDetails_event$key
  me: EventDetails_me$key | null | undefined
  /** Where the pane was opened. */
  entryData?: EntryData
  onBeforeAction?: () => boolean
  onClickBack: () => void
}

/** All that there is to know about a meetup. */
export function EventDetails(props: Props) {
  const event = useFragmentData(
    graphql`
      fragment EventDetails_event on Event
      @argumentDefinitions(clubId: { type: "ID" }, hasClubId: { type: "Boolean", defaultValue: false }) {
        id
        name
        creator {
          clubRoles(clubId: $clubId) @include(if: $hasClubId) {
            id
            name
          }
        }
        ...MeetupCommentPane_event
      }
    `,
    props.event,
  )
  useFragmentData(
    graphql`
      fragment EventDetails_me on User {
        id
        ...MeetupCommentPane_me
      }
    `,
    props.me ?? null,
  )
  return (
    <div>
      <UIText variant="h2" weight="bold">
        {event.name}
      </UIText>
      <AttendingSection />
    </div>
  )
}

import { graphql } from 'react-relay'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export function EventLocationSharePane(dialog: MeetupDialogProps) {
  const { event, me } = useEventRenderer()
  useFragmentData(
    graphql`
      fragment EventLocationSharePane_locationSharingSession on LocationSharingSession {
        id
      }
    `,
    event.hostLocationSharingSession ?? null,
  )
  useFragmentData(
    graphql`
      fragment EventLocationSharePane_me on User {
        id
      }
    `,
    me,
  )
  return <UIDialogPane {...dialog}>{null}</UIDialogPane>
}

import { graphql } from 'react-relay'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export function EventRendererEditEventFormQR(dialog: MeetupDialogProps) {
  useFragmentData(
    graphql`
      fragment EventRendererEditEventForm_me on User {
        id
      }
    `,
    useEventRenderer().me,
  )
  return <UIDialogPane {...dialog}>{null}</UIDialogPane>
}

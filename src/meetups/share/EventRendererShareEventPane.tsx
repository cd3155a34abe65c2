import { graphql } from 'react-relay'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export function EventRendererShareEventPane(dialog: MeetupDialogProps) {
  useFragmentData(
    graphql`
      fragment EventRendererShareEventPane_event on Event {
        id
      }
    `,
    useEventRenderer().event,
  )
  return <UIDialogPane {...dialog}>{null}</UIDialogPane>
}

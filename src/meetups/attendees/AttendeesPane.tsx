import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export function AttendeesPane(dialog: MeetupDialogProps) {
  const { t } = useTranslation()
  useFragmentData(
    graphql`
      fragment EventAttendeeList_event on Event {
        id
      }
    `,
    useEventRenderer().event,
  )
  return (
    <UIDialogPane {...dialog} headerText={t('ATTENDEE_LIST')}>
      {null}
    </UIDialogPane>
  )
}

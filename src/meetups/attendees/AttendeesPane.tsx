import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

const EventAttendeeList = lazyPart(() => import('./EventAttendeeList'), UIDelayedSpinner)

/** A pane with the people who are going, and those who have checked in. */
export const AttendeesPane = ({ isOpen, close, onDidDismiss }: MeetupDialogProps) => (
  <UIDialogPane
    isOpen={isOpen}
    close={close}
    onDidDismiss={onDidDismiss}
    headerText={useTranslation().t('ATTENDEE_LIST')}
  >
    <UIErrorBoundary>
      <EventAttendeeList />
    </UIErrorBoundary>
  </UIDialogPane>
)

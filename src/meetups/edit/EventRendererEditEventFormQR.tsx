import { type ReactNode, useEffect } from 'react'
import { graphql } from 'react-relay'
import type { EventRendererEditEventFormQR_Query } from '@/__generated__/EventRendererEditEventFormQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

/** Shown while the form loads, with the same header. Its back button closes the pane like Escape. */
function FormFrame({ children = <UIDelayedSpinner /> }: { children?: ReactNode }) {
  const { t } = useTranslation()
  return (
    <UIPane title={t('EDIT_MEETUP')} onClickBack={simulateIonBackEvent} scrollable={false}>
      {children}
    </UIPane>
  )
}

const EventRendererEditEventForm = lazyPart(() => import('./EventRendererEditEventForm'), FormFrame)

/** A pane in which a meetup is changed or deleted. */
export function EventRendererEditEventFormQR({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const { event, onDeleteComplete } = useEventRenderer()

  useEffect(() => {
    // Loads the form's code at the same time as its data. After a failure, the form tries again when it renders.
    EventRendererEditEventForm.loadAhead().catch(() => {})
  }, [])

  const failure = (
    <FormFrame>
      <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} close={close} />
    </FormFrame>
  )
  return (
    <UIDialogPane disableDefaultHeader isOpen={isOpen} close={close} onDidDismiss={onDidDismiss}>
      <UIErrorBoundary>
        <QueryView<EventRendererEditEventFormQR_Query>
          query={graphql`
            query EventRendererEditEventFormQR_Query($eventId: ID!) {
              me {
                ...EventRendererEditEventForm_me
                id
              }
              event(id: $eventId) {
                ...EventRendererEditEventForm_event
                id
              }
            }
          `}
          variables={{ eventId: event.id }}
          fetchPolicy="store-and-network"
          loading={<FormFrame />}
          failure={() => failure}
        >
          {({ event, me }) =>
            event && me ? (
              <EventRendererEditEventForm
                event={event}
                me={me}
                close={close}
                onDeleteComplete={onDeleteComplete}
              />
            ) : (
              failure
            )
          }
        </QueryView>
      </UIErrorBoundary>
    </UIDialogPane>
  )
}

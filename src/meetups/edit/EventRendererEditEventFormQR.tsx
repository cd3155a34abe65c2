import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { EventRendererEditEventFormQR_Query } from '@/__generated__/EventRendererEditEventFormQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

const loading = <PaneFrame title="EDIT_MEETUP" />
const failure = <PaneFrame title="EDIT_MEETUP" hasFailed />

const EventRendererEditEventForm = lazyPart(
  () => import('./EventRendererEditEventForm'),
  () => loading,
)

/** The pane in which a meetup is edited or deleted. */
export function EventRendererEditEventFormQR({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { event, onDeleteComplete } = useEventRenderer()

  useEffect(() => {
    // Loads the form's code at the same time as its data. After a failure, the form tries again when it renders.
    EventRendererEditEventForm.preload().catch(() => {})
  }, [])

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
          loading={loading}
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

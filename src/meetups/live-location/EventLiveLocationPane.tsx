import { graphql } from 'react-relay'
import type { EventLiveLocationQR_Query } from '@/__generated__/EventLiveLocationQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useClock } from '@/core/time/useClock'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { MapPane } from '@/ui/pages/MapPane'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { isHostHidden } from '../model/meetupTimes'

const ViewSingleLiveLocationMap = lazyPart(
  () => import('@/location/sharing/live-map/ViewSingleLiveLocationMap'),
  UIDelayedSpinner,
)

/** Shows the host's live location to the guests. */
export function EventLiveLocationPane(dialog: MeetupDialogProps) {
  const { t } = useTranslation()
  const { event } = useEventRenderer()
  const hasEnded = useClock((now) => isHostHidden(event, now))
  const sessionId = event.hostLocationSharingSession?.id
  const renderFailure = (retry?: () => void) => (
    <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG')} reload={retry} />
  )
  return (
    <MapPane {...dialog}>
      {sessionId && (
        <QueryView<EventLiveLocationQR_Query>
          query={graphql`
            query EventLiveLocationQR_Query($locationSharingSessionId: ID!) {
              me {
                id
              }
              locationSharingSession(id: $locationSharingSessionId) {
                id
                ...ViewSingleLiveLocationMap_locationSharingSession
              }
            }
          `}
          variables={{ locationSharingSessionId: sessionId }}
          // The map doesn't follow anybody, so with an older place it could open without the person.
          force
          loading={<UIDelayedSpinner />}
          failure={renderFailure}
        >
          {({ me, locationSharingSession }) =>
            locationSharingSession ? (
              <ViewSingleLiveLocationMap
                userId={me?.id}
                hasEnded={hasEnded}
                locationSharingSession={locationSharingSession}
                closeMap={dialog.close}
              />
            ) : (
              renderFailure()
            )
          }
        </QueryView>
      )}
    </MapPane>
  )
}

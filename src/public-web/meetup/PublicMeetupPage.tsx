import { graphql } from 'react-relay'
import type { PublicMeetupPage_Query } from '@/__generated__/PublicMeetupPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PublicPage } from '../frame/PublicPage'
import { PublicMeetup } from './PublicMeetup'
import { PublicMeetupLoadError } from './PublicMeetupLoadError'
import { useTrackMeetupLoaded } from './useTrackMeetupLoaded'

/** A meetup that is on the map. The address contains its id there. */
export function PublicMeetupPage() {
  const { t } = useTranslation()
  const { meetupId = '' } = useRouter().params
  useTrackMeetupLoaded(meetupId)
  return (
    <PublicPage>
      <QueryView<PublicMeetupPage_Query>
        query={graphql`
          query PublicMeetupPage_Query($ids: [ID!]!) {
            publicMapObjectsById(ids: $ids) {
              id
              event {
                ...PublicMeetup_event
              }
            }
          }
        `}
        variables={{ ids: [meetupId] }}
        fetchPolicy="store-and-network"
        loading={<UIDelayedSpinner />}
        failure={() => <PublicMeetupLoadError />}
      >
        {({ publicMapObjectsById: [mapObject] }) =>
          mapObject?.event ? (
            <PublicMeetup event={mapObject.event} mapObjectId={mapObject.id} buttonText={t('RSVP')} />
          ) : (
            <PublicMeetupLoadError />
          )
        }
      </QueryView>
    </PublicPage>
  )
}

import { graphql } from 'react-relay'
import type { PublicMeetupWithoutLocationPage_Query } from '@/__generated__/PublicMeetupWithoutLocationPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PublicPage } from '../frame/PublicPage'
import { PublicMeetup } from './PublicMeetup'
import { PublicMeetupLoadError } from './PublicMeetupLoadError'
import { useTrackMeetupLoaded } from './useTrackMeetupLoaded'

/** A meetup by its own id. It may not be on any map. */
export function PublicMeetupWithoutLocationPage() {
  const { t } = useTranslation()
  const { meetupId = '' } = useRouter().params
  useTrackMeetupLoaded(meetupId)
  return (
    <PublicPage>
      <QueryView<PublicMeetupWithoutLocationPage_Query>
        query={graphql`
          query PublicMeetupWithoutLocationPage_Query($ids: [ID!]!) {
            publicEventsById(ids: $ids) {
              ...PublicMeetup_event
            }
          }
        `}
        variables={{ ids: [meetupId] }}
        fetchPolicy="store-and-network"
        loading={<UIDelayedSpinner />}
        failure={() => <PublicMeetupLoadError />}
      >
        {({ publicEventsById: [event] }) =>
          event ? (
            <PublicMeetup event={event} buttonText={t('JOIN_THIS_MEETUP')} />
          ) : (
            <PublicMeetupLoadError />
          )
        }
      </QueryView>
    </PublicPage>
  )
}

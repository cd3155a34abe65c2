import { graphql } from 'react-relay'
import type { PublicMeetupWithoutLocationPage_Query } from '@/__generated__/PublicMeetupWithoutLocationPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useRouter } from '@/core/navigation/useRouter'
import { MEETUP_FALLBACKS } from './MEETUP_FALLBACKS'
import { PublicMeetup } from './PublicMeetup'
import { useTrackMeetupLoaded } from './useTrackMeetupLoaded'

/** A meetup by its own id. It may be on no map. */
export function PublicMeetupWithoutLocationPage() {
  const { t } = useTranslation()
  const { meetupId = '' } = useRouter().params
  useTrackMeetupLoaded(meetupId)
  return (
    <QueryView<PublicMeetupWithoutLocationPage_Query>
      {...MEETUP_FALLBACKS}
      query={graphql`
        query PublicMeetupWithoutLocationPage_Query($ids: [ID!]!) {
          publicEventsById(ids: $ids) {
            ...PublicMeetup_event
          }
        }
      `}
      variables={{ ids: [meetupId] }}
      fetchPolicy="store-and-network"
    >
      {({ publicEventsById: [event] }) => <PublicMeetup event={event} buttonText={t('JOIN')} />}
    </QueryView>
  )
}

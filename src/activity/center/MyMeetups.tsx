import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { MyMeetups_Query } from '@/__generated__/MyMeetups_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { SectionTitle } from '@/ui/pages/SectionTitle'

const EventCardList = lazyPart(() => import('@/meetups/card/EventCardList'))
const ENTRY_DATA = { entryPoint: 'MyMeetupsInAC' }

/** The meetups that the person goes to. Without any, nothing shows. */
export function MyMeetups() {
  const { t } = useTranslation()
  return (
    <QueryView<MyMeetups_Query>
      query={graphql`
        query MyMeetups_Query {
          me {
            futureAndOngoingRsvpedMeetups {
              ...EventCardList_events
            }
            ...EventCardList_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
      failure={() => null}
    >
      {({ me }) =>
        me?.futureAndOngoingRsvpedMeetups && (
          <>
            {me.futureAndOngoingRsvpedMeetups.length > 0 && <SectionTitle>{t('MY_MEETUPS')}</SectionTitle>}
            {/* Whoever takes back their last yes does so on a page that this list holds open. */}
            <EventCardList events={me.futureAndOngoingRsvpedMeetups} me={me} entryData={ENTRY_DATA} />
          </>
        )
      }
    </QueryView>
  )
}

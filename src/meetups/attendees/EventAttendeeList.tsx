import { type ReactNode, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventAttendeeList_event$key } from '@/__generated__/EventAttendeeList_event.graphql'
import type { EventAttendeeList_refetch_Query } from '@/__generated__/EventAttendeeList_refetch_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { UITab } from '@/ui/steps/UITab'
import { UITabs } from '@/ui/steps/UITabs'
import { useEventRenderer } from '../actions/EventRendererContext'
import { areGuestsArriving, isMeetupOver } from '../model/meetupTimes'
import { AttendeeSearch } from './AttendeeSearch'
import styles from './EventAttendeeList.module.css'
import { EventCheckedInMembersConnectionLoader } from './EventCheckedInMembersConnectionLoader'
import { EventMembersConnectionLoader } from './EventMembersConnectionLoader'
import { useNameFilter } from './useNameFilter'

/** The people who are going and, from a little before the start, those who have checked in. */
export default function EventAttendeeList() {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const event = useFragmentData<EventAttendeeList_event$key>(
    graphql`
      fragment EventAttendeeList_event on Event {
        id
        topicId
        eventTime
        eventEndTime
        creator {
          id
        }
        club {
          id
          game
        }
        members {
          totalCount
        }
        checkedInMembersCount
      }
    `,
    useEventRenderer().event,
  )
  const areArriving = useClock((now) => areGuestsArriving(event, now))
  const [initialTab] = useState(() => (isMeetupOver(event) ? 'checked-in' : 'going'))
  const search = useNameFilter()

  /** After a failure, the old numbers stay. */
  const refetchCounts = () =>
    fetchData<EventAttendeeList_refetch_Query>(
      environment,
      graphql`
        query EventAttendeeList_refetch_Query($eventId: ID!) {
          event(id: $eventId) {
            members {
              totalCount
            }
            checkedInMembersCount
          }
        }
      `,
      { eventId: event.id },
    ).catch(() => {})

  const list = { event, filterByName: search.filterByName }
  const renderTab = (people: ReactNode) => (
    <div className={styles.tab}>
      <AttendeeSearch search={search} />
      <div className={styles.people}>{people}</div>
    </div>
  )
  return (
    <UITabs initialTab={initialTab} hideTabBarWhenSingle>
      <UITab
        tabId="going"
        name={t('NUMOFPEOPLE_GOING', { count: event.members?.totalCount ?? 0 })}
        onClick={areArriving ? refetchCounts : undefined}
      >
        {renderTab(<EventMembersConnectionLoader {...list} />)}
      </UITab>
      <UITab
        tabId="checked-in"
        isValid={areArriving}
        name={t('NUMOFPEOPLE_CHECKED_IN', { count: event.checkedInMembersCount ?? 0 })}
        onClick={refetchCounts}
      >
        {renderTab(<EventCheckedInMembersConnectionLoader {...list} />)}
      </UITab>
    </UITabs>
  )
}

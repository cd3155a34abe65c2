import type { AttendeeRow_user$key } from '@/__generated__/AttendeeRow_user.graphql'
import type { EventAttendeeList_event$data } from '@/__generated__/EventAttendeeList_event.graphql'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { withoutAtSign } from '@/core/text/withoutAtSign'
import { ListNote } from '@/ui/lists/ListNote'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import { UIText } from '@/ui/text/UIText'
import { useMeetupUpdates } from '../model/useMeetupUpdates'
import { AttendeeRow } from './AttendeeRow'
import styles from './AttendeeSections.module.css'
import { useIsGuestShown } from './useIsGuestShown'

const PAGE_SIZE = 50
/** The approximate height of a row in pixels, for the list to reserve space. */
const ROW_HEIGHT = 80

export interface AttendeeListProps {
  event: EventAttendeeList_event$data
  filterByName: string
}

export const getAttendeeVariables = ({ event: { id, club }, filterByName }: AttendeeListProps) => ({
  first: PAGE_SIZE,
  eventId: id,
  filterByName: withoutAtSign(filterByName),
  clubId: club?.id ?? '',
  hasClubId: Boolean(club),
})

const SectionName = ({ children }: { children: string }) => (
  <h3 className={styles.name}>
    <UIText weight="bold" color="dark">
      {children}
    </UIText>
  </h3>
)

interface Props extends AttendeeListProps {
  connection: Connection<AttendeeRow_user$key & { readonly id: string }>
  /** Shown when the whole list is empty. */
  emptyText: TextKey
}

/** The list of guests, with the host in a section of their own. */
export function AttendeeSections({ event, filterByName, connection, emptyText }: Props) {
  const { t } = useTranslation()
  const isGuestShown = useIsGuestShown()
  useMeetupUpdates(event.topicId)
  const renderRow = (user: AttendeeRow_user$key & { readonly id: string }) => (
    <AttendeeRow key={user.id} user={user} game={event.club?.game} />
  )
  return (
    <PagedList connection={connection} contentClassName={styles.list} rowHeight={ROW_HEIGHT}>
      {({ connectionItems, hasMore, renderListViewport }) => {
        const people = connectionItems.filter(isGuestShown)
        const host = people.filter(({ id }) => id === event.creator.id)
        const attendees = people.filter(({ id }) => id !== event.creator.id)
        if (people.length === 0 && !hasMore) {
          return (
            <div role="status">
              <ListNote>{t(filterByName ? 'NO_USERS_FOUND' : emptyText)}</ListNote>
            </div>
          )
        }
        return renderListViewport([
          host.length > 0 && <SectionName key="host">{t('HOST')}</SectionName>,
          ...host.map(renderRow),
          attendees.length > 0 && <SectionName key="attendees">{t('ATTENDEES')}</SectionName>,
          ...attendees.map(renderRow),
        ])
      }}
    </PagedList>
  )
}

import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { ClubActivityFeedActiveConnectionLoader_event$key } from '@/__generated__/ClubActivityFeedActiveConnectionLoader_event.graphql'
import type { ClubMeetupList_club$key } from '@/__generated__/ClubMeetupList_club.graphql'
import type { ClubMeetupList_me$key } from '@/__generated__/ClubMeetupList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import styles from './ClubMeetupList.module.css'
import { ClubMeetupRow } from './ClubMeetupRow'
import { useClearMeetupLink } from './link/useClearMeetupLink'
import { useClubFeedUpdates } from './useClubFeedUpdates'

/** The approximate height of a row in pixels, for the list to reserve space. */
const ROW_HEIGHT = 230

/** Empty if the feed's item is not a meetup. So far, the backend only sends meetups. */
interface Story {
  readonly id?: string
  readonly meetup: ClubActivityFeedActiveConnectionLoader_event$key | null | undefined
}

interface Props {
  me: ClubMeetupList_me$key
  club: ClubMeetupList_club$key
  connection: Connection<Story>
  /** Collects the ids of new meetups that have been in view. */
  seenMeetups?: Set<string>
  /** Shown if there are no meetups. */
  note: ReactNode
}

/** Some of a group's meetups, each with the person who created it. */
export function ClubMeetupList({ connection, seenMeetups, note, ...refs }: Props) {
  const me = useFragmentData(
    graphql`
      fragment ClubMeetupList_me on User {
        ...ClubMeetupRow_me
      }
    `,
    refs.me,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubMeetupList_club on Club {
        game
        topicId
      }
    `,
    refs.club,
  )
  const clearLink = useClearMeetupLink()
  useClubFeedUpdates(club.topicId)
  return (
    // Anybody who opens another meetup before the linked one has loaded no longer wants to see that one.
    <EventDetailsProvider onClose={clearLink}>
      <PagedList connection={connection} rowHeight={ROW_HEIGHT} className={styles.list}>
        {({ connectionItems, renderListViewport }) =>
          connectionItems.length > 0 ? (
            renderListViewport(
              connectionItems.map(
                ({ id, meetup }) =>
                  meetup && (
                    <ClubMeetupRow
                      key={id}
                      event={meetup}
                      me={me}
                      game={club.game}
                      seenMeetups={seenMeetups}
                    />
                  ),
              ),
            )
          ) : (
            <div className={styles.empty}>{note}</div>
          )
        }
      </PagedList>
    </EventDetailsProvider>
  )
}

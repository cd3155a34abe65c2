import { useEffect, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubActivityFeedActiveConnectionLoader_event$key } from '@/__generated__/ClubActivityFeedActiveConnectionLoader_event.graphql'
import type { ClubActivityFeedPageMainContent_club$key } from '@/__generated__/ClubActivityFeedPageMainContent_club.graphql'
import type { ClubActivityFeedPageMainContent_me$key } from '@/__generated__/ClubActivityFeedPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { markMeetupSeen } from '@/meetups/attendance/markMeetupSeen'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { ClubPermission, hasClubPermission } from '../roles/ClubPermission'
import { Visibility } from '../roles/Visibility'
import styles from './ClubActivityFeedPageMainContent.module.css'
import { ClubMeetupRow } from './ClubMeetupRow'
import { ClubSummary } from './ClubSummary'
import { CreateMeetupButtons } from './CreateMeetupButtons'
import { UnreadMeetupStore } from './UnreadMeetupStore'
import { useClubFeedUpdates } from './useClubFeedUpdates'

/** A group can have this many upcoming meetups at once. */
const MAX_UPCOMING_CLUB_MEETUPS = 20

/** The approximate height of a row in pixels, for the list to reserve space. */
const ROW_HEIGHT = 230

interface Story {
  readonly id: string
  readonly eventTime?: string
  /** Missing if the feed's item is no meetup, which the backend does not send so far. */
  readonly meetup: ClubActivityFeedActiveConnectionLoader_event$key | null | undefined
}

const hasRoomForMore = (stories: readonly Story[]) => {
  const planned = stories.filter(({ eventTime }) => eventTime && Date.parse(eventTime) > Date.now())
  return planned.length < MAX_UPCOMING_CLUB_MEETUPS
}

interface Props {
  me: ClubActivityFeedPageMainContent_me$key
  club: ClubActivityFeedPageMainContent_club$key
  connection: Connection<Story>
}

/** A group, its meetups, and for those with the permission the buttons to create one. */
export function ClubActivityFeedPageMainContent({ connection, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const me = useFragmentData(
    graphql`
      fragment ClubActivityFeedPageMainContent_me on User {
        ...ClubMeetupRow_me
        ...CreateEvent_me
      }
    `,
    props.me,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubActivityFeedPageMainContent_club on Club {
        id
        game
        visibility
        amIMember
        myPermissions
        topicId
        ...ClubSummary_club
        ...CreateEvent_club
      }
    `,
    props.club,
  )
  useClubFeedUpdates(club.topicId)

  const newestId = connection?.edges?.[0]?.node?.id
  // biome-ignore lint/correctness/useExhaustiveDependencies: what comes while somebody looks is seen, too
  useEffect(() => {
    UnreadMeetupStore.setTimestampMs(club.id, new Date().toISOString())
    UnreadMeetupStore.setLastUpdatedAt()
  }, [club.id, newestId])

  // Meetups are marked as seen only when the page closes, so that they stay highlighted as new until then.
  const [seenMeetups] = useState(() => new Set<string>())
  useEffect(
    () => () => {
      for (const id of seenMeetups) markMeetupSeen(environment, id)
    },
    [environment, seenMeetups],
  )

  const [noteEnd, setNoteEnd] = useState<HTMLElement | null>(null)
  const isClosed = club.visibility === Visibility.PRIVATE && !club.amIMember
  const summary = <ClubSummary key="club" club={club} />
  return (
    <PagedList connection={connection} rowHeight={ROW_HEIGHT} className={styles.list}>
      {({ connectionItems, renderListViewport, getScrollableContainer }) => (
        <>
          {connectionItems.length > 0 ? (
            renderListViewport([
              summary,
              ...connectionItems.map(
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
            ])
          ) : (
            <div className={styles.empty}>
              {summary}
              <div className={styles.note}>
                <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} width={200} />}>
                  {t(isClosed ? 'ONLY_MEMBERS_SEE_MEETUPS' : 'START_CONVERSATION_PLAN_MEETUPS')}
                </PictureNote>
                <div ref={setNoteEnd} />
              </div>
            </div>
          )}
          {hasClubPermission(club.myPermissions, ClubPermission.MANAGE_EVENTS) && (
            <UIErrorBoundarySilent>
              <CreateMeetupButtons
                me={me}
                club={club}
                noteEnd={noteEnd}
                isFull={!hasRoomForMore(connectionItems)}
                onEventCreated={() => getScrollableContainer()?.scrollTo({ top: 0 })}
              />
            </UIErrorBoundarySilent>
          )}
        </>
      )}
    </PagedList>
  )
}

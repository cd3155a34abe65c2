import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { ClubActivityFeedActiveConnectionLoaderQuery } from '@/__generated__/ClubActivityFeedActiveConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureNote } from '@/ui/pages/PictureNote'
import { ClubFeedFailure } from './ClubFeedFailure'
import { ClubMeetupList } from './ClubMeetupList'
import { UnreadMeetupStore } from './UnreadMeetupStore'

/** A group can have this many upcoming meetups at once. */
const MAX_UPCOMING_CLUB_MEETUPS = 20

interface Props {
  clubId: string
  /** Collects the ids of new meetups that have been in view. */
  seenMeetups: Set<string>
  /** Called with whether the group has as many upcoming meetups as it may have. Only this list can tell. */
  setIsFull: (isFull: boolean) => void
  /** Called with an element below the note of an empty list, which is for a button. */
  setNoteEnd: (element: HTMLElement | null) => void
}

/** Loads the meetups of a group that are not over, newest first. */
export function ClubActivityFeedActiveConnectionLoader({
  clubId,
  seenMeetups,
  setIsFull,
  setNoteEnd,
}: Props) {
  const { t } = useTranslation()
  return (
    <QueryView<ClubActivityFeedActiveConnectionLoaderQuery>
      query={graphql`
        query ClubActivityFeedActiveConnectionLoaderQuery($first: Int!, $after: String, $clubId: ID!) {
          me {
            ...ClubMeetupList_me
          }
          club(id: $clubId) {
            ...ClubMeetupList_club
            activeFeed(first: $first, after: $after)
              @connection(key: "ClubActivityFeedActiveConnectionLoader_activeFeed") {
              edges {
                node {
                  ... on Event {
                    id
                    eventTime
                  }
                  ...ClubActivityFeedActiveConnectionLoader_event
                    @arguments(clubId: $clubId)
                    @alias(as: "meetup")
                }
              }
            }
          }
        }
      `}
      variables={{ clubId, first: 50 }}
      fetchPolicy="store-and-network"
      // A cached response would lack meetups that were created while nothing here was listening.
      force
    >
      {({ me, club }) =>
        me && club ? (
          <>
            <Visit
              clubId={clubId}
              startTimes={club.activeFeed.edges.map(({ node }) => node.eventTime)}
              newestId={club.activeFeed.edges[0]?.node.id}
              setIsFull={setIsFull}
            />
            <ClubMeetupList
              me={me}
              club={club}
              connection={club.activeFeed}
              seenMeetups={seenMeetups}
              note={
                <>
                  <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} width={200} />}>
                    {t('START_CONVERSATION_PLAN_MEETUPS')}
                  </PictureNote>
                  <div ref={setNoteEnd} />
                </>
              }
            />
          </>
        ) : (
          <ClubFeedFailure />
        )
      }
    </QueryView>
  )
}

interface VisitProps extends Pick<Props, 'clubId' | 'setIsFull'> {
  startTimes: readonly (string | undefined)[]
  newestId: string | undefined
}

/** Records that the person has looked at the group's meetups, and reports whether there is room for more. */
function Visit({ clubId, startTimes, newestId, setIsFull }: VisitProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: meetups that appear while somebody is looking count as seen, too
  useEffect(() => {
    UnreadMeetupStore.setTimestampMs(clubId, new Date(getBackendNow()).toISOString())
    UnreadMeetupStore.setLastUpdatedAt()
  }, [clubId, newestId])

  const planned = startTimes.filter((time) => time && parseTimestampMs(time) > getBackendNow())
  const isFull = planned.length >= MAX_UPCOMING_CLUB_MEETUPS
  useEffect(() => {
    setIsFull(isFull)
    return () => setIsFull(false)
  }, [isFull, setIsFull])
  return null
}

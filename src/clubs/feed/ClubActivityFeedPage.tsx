import { useEffect, useRef, useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubActivityFeed_page_Query } from '@/__generated__/ClubActivityFeed_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EventDetailsProvider, loadAnnouncedMeetups } from '@/meetups/card/lazyCards'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UITab } from '@/ui/steps/UITab'
import { UITabs, type UITabsHandle } from '@/ui/steps/UITabs'
import { ClubPermission, hasClubPermission } from '../roles/ClubPermission'
import { ClubActivityFeedActiveConnectionLoader } from './ClubActivityFeedActiveConnectionLoader'
import { ClubActivityFeedArchivedConnectionLoader } from './ClubActivityFeedArchivedConnectionLoader'
import { CreateMeetupButtons } from './CreateMeetupButtons'
import { LinkedMeetup } from './link/LinkedMeetup'
import { useClearMeetupLink } from './link/useClearMeetupLink'
import { useSeenMeetups } from './useSeenMeetups'

const ClubFeedTab = { ACTIVE: 'active', ARCHIVED: 'archived' } as const

/** The meetups of a group: upcoming ones, past ones, and the one that a link names. */
export default function ClubActivityFeedPage({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  const tabs = useRef<UITabsHandle>(null)
  const seenMeetups = useSeenMeetups()
  const clearLink = useClearMeetupLink()
  const [isFull, setIsFull] = useState(false)
  const [noteEnd, setNoteEnd] = useState<HTMLElement | null>(null)
  /** The key of the list. A new list starts at its top, where the meetup is that the person has just created. */
  const [createdCount, setCreatedCount] = useState(0)
  useEffect(() => void loadAnnouncedMeetups(), [])

  return (
    <>
      <UITabs ref={tabs}>
        <UITab tabId={ClubFeedTab.ACTIVE} name={t('UPCOMING')}>
          <ClubActivityFeedActiveConnectionLoader
            key={createdCount}
            clubId={clubId}
            seenMeetups={seenMeetups}
            setIsFull={setIsFull}
            setNoteEnd={setNoteEnd}
          />
        </UITab>
        <UITab tabId={ClubFeedTab.ARCHIVED} name={t('PAST')}>
          <ClubActivityFeedArchivedConnectionLoader clubId={clubId} />
        </UITab>
      </UITabs>
      <UIErrorBoundarySilent>
        <QueryView<ClubActivityFeed_page_Query>
          query={graphql`
            query ClubActivityFeed_page_Query($clubId: ID!) {
              me {
                isSuperAdmin
                ...CreateEvent_me
              }
              club(id: $clubId) {
                amIMember
                myPermissions
                ...CreateEvent_club
              }
            }
          `}
          variables={{ clubId }}
          fetchPolicy="store-and-network"
          loading={null}
          // The list already shows the error.
          failure={() => null}
        >
          {({ me, club }) =>
            me &&
            club && (
              <>
                {hasClubPermission(club.myPermissions, ClubPermission.MANAGE_EVENTS) && (
                  <CreateMeetupButtons
                    me={me}
                    club={club}
                    noteEnd={noteEnd}
                    isFull={isFull}
                    onEventCreated={() => {
                      tabs.current?.changeTab(ClubFeedTab.ACTIVE)
                      setCreatedCount((count) => count + 1)
                    }}
                  />
                )}
                {/* Strangers are first asked whether they want to join. */}
                {(club.amIMember || me.isSuperAdmin) && (
                  <EventDetailsProvider onClose={clearLink} onLeave={clearLink}>
                    <LinkedMeetup clubId={clubId} />
                  </EventDetailsProvider>
                )}
              </>
            )
          }
        </QueryView>
      </UIErrorBoundarySilent>
    </>
  )
}

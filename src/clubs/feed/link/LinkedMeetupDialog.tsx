import { type ReactNode, useContext } from 'react'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ClubActivityFeedPageMainContent_Query } from '@/__generated__/ClubActivityFeedPageMainContent_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { isNotFound } from '@/core/graphql/isNotFound'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useOpenEventDetails } from '@/meetups/card/EventDetailsContext'
import { EventCard } from '@/meetups/card/lazyCards'
import { useMeetupUpdates } from '@/meetups/model/useMeetupUpdates'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitleIdContext } from '@/ui/dialogs/DialogTitle'
import { HiddenCloseButton } from '@/ui/dialogs/HiddenCloseButton'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { FEED_ENTRY_DATA } from '../FEED_ENTRY_DATA'
import styles from './LinkedMeetupDialog.module.css'

const MeetupCheckInDialog = lazyPart(() => import('@/meetups/check-in/question/MeetupCheckInDialog'))

const QUERY = graphql`
  query ClubActivityFeedPageMainContent_Query($eventId: ID!) {
    me {
      ...EventCard_me
      ...MeetupCheckInDialog_me
    }
    event(id: $eventId) {
      id
      name
      topicId
      club {
        id
      }
      location
      eventTime
      eventEndTime
      rsvpStatus
      quillmarLiveEvent {
        checkInRadiusMeters
        id
      }
      ...EventCard_event
      ...MeetupCheckInDialog_event
    }
  }
`

export type LinkedMeetupData = NonNullable<ClubActivityFeedPageMainContent_Query['response']['event']>

/** Loads a meetup before its dialog opens. */
export const fetchLinkedMeetup = async (environment: Environment, eventId: string, signal: AbortSignal) =>
  (await fetchData<ClubActivityFeedPageMainContent_Query>(environment, QUERY, { eventId }, { signal })).event

interface Props extends DialogControls {
  eventId: string
  clubId: string
  /** Whether to ask if the person wants to check in, instead of showing the meetup's card. */
  asksToCheckIn: boolean
}

/** The meetup that a link has led to. */
export function LinkedMeetupDialog({ eventId, clubId, asksToCheckIn, onDidDismiss, ...controls }: Props) {
  const { t } = useTranslation()
  const openEventDetails = useOpenEventDetails()
  const query = { query: QUERY, variables: { eventId }, fetchPolicy: 'store-or-network' } as const

  if (asksToCheckIn) {
    return (
      // This stays once the question is closed, since it also shows that the check-in has succeeded.
      <QueryView<ClubActivityFeedPageMainContent_Query> {...query} loading={null} failure={() => null}>
        {({ me, event }) =>
          me &&
          event && (
            <MeetupCheckInDialog
              {...controls}
              me={me}
              event={event}
              entryData={FEED_ENTRY_DATA}
              openEventDetails={() => openEventDetails({ eventId, clubId, entryData: FEED_ENTRY_DATA })}
            />
          )
        }
      </QueryView>
    )
  }
  return (
    <UIDialog {...controls} type="floating-center" onDidDismiss={onDidDismiss}>
      <HiddenCloseButton close={controls.close} />
      <QueryView<ClubActivityFeedPageMainContent_Query> {...query}>
        {({ me, event }, _, failure) =>
          me && event && !isNotFound(failure) ? (
            <Card name={event.name} topicId={event.topicId}>
              <EventCard noCardStyles me={me} event={event} entryData={FEED_ENTRY_DATA} />
            </Card>
          ) : (
            <DialogCard title={t('MEETUP_NO_LONGER_AVAILABLE')} />
          )
        }
      </QueryView>
    </UIDialog>
  )
}

interface CardProps {
  name: string
  topicId: string | null | undefined
  children: ReactNode
}

/** Names the dialog after the meetup, and keeps what it shows up to date. */
function Card({ name, topicId, children }: CardProps) {
  useMeetupUpdates(topicId)
  return (
    // biome-ignore lint/a11y/useSemanticElements: this is not part of a form
    <div role="group" id={useContext(DialogTitleIdContext)} aria-label={name} className={styles.card}>
      {children}
    </div>
  )
}

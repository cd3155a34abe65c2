import { useState } from 'react'
import { graphql } from 'react-relay'
import type { EventCard_event$key } from '@/__generated__/EventCard_event.graphql'
import type { EventCard_me$key } from '@/__generated__/EventCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { classNames } from '@/ui/classNames'
import { UIClickable } from '@/ui/menus/UIClickable'
import { TestIds, TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import type { EntryData } from '../actions/EventRendererContext'
import { EventRendererProvider } from '../actions/EventRendererProvider'
import styles from './EventCard.module.css'
import { EventCardView } from './EventCardView'
import { useOpenEventDetails } from './EventDetailsContext'

interface Props {
  event: EventCard_event$key
  me: EventCard_me$key
  entryData: EntryData
  /** For a card whose parent already draws a frame. */
  noCardStyles?: boolean
  className?: string
  /** False while the guests are loading. Until then, there are grey placeholders. */
  isDoneLoadingEventMembership?: boolean
  /** Whether the parent decides if reported meetups and those of blocked people are shown. */
  externallyControlIsHidden?: boolean
  onReportComplete?: () => void
  onDeleteComplete?: () => void
  onShareComplete?: () => void
}

/**
 * A meetup in a list. It needs an `EventDetailsProvider` around it, which opens its page. Reported meetups, and those
 * of blocked people, are hidden until the person taps to see them.
 */
export default function EventCard({
  noCardStyles = false,
  className,
  isDoneLoadingEventMembership = true,
  externallyControlIsHidden = false,
  ...props
}: Props) {
  const { t } = useTranslation()
  const event = useFragmentData(
    graphql`
      fragment EventCard_event on Event
      @argumentDefinitions(skipLoadingMembers: { type: "Boolean", defaultValue: false }) {
        id
        creator {
          id
        }
        club {
          id
        }
        ...EventRendererProvider_event @arguments(skipLoadingMembers: $skipLoadingMembers)
        ...EventCardView_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment EventCard_me on User {
        ...EventRendererProvider_me
      }
    `,
    props.me,
  )
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const { isEntityReported } = useReportedEntities()
  const [isRevealed, setIsRevealed] = useState(false)
  const openEventDetails = useOpenEventDetails()
  const open = () =>
    openEventDetails({ eventId: event.id, clubId: event.club?.id, entryData: props.entryData })

  const hostId = event.creator.id
  const isBlocked = isUserBlocked(hostId) || hasUserBlockedMe(hostId)
  const isHidden =
    !externallyControlIsHidden && (isBlocked || isEntityReported(ReportedEntityKind.EVENT, event.id))
  return (
    <>
      {(!isHidden || isRevealed) && (
        <div className={noCardStyles ? undefined : styles.place} data-test-id={TestIds.EventCardId}>
          <EventRendererProvider {...props} event={event} me={me} openEventDetails={open}>
            <EventCardView
              event={event}
              className={classNames(!noCardStyles && styles.frame, className)}
              isDoneLoadingEventMembership={isDoneLoadingEventMembership}
              onClick={open}
            />
          </EventRendererProvider>
        </div>
      )}
      {isHidden && (
        <div className={noCardStyles ? undefined : styles.frame}>
          {!isRevealed && (
            <UIText color="medium" className={styles.reason}>
              {t(isBlocked ? 'THIS_MEETUP_IS_HIDDEN' : 'REPORTED_MEETUP_UNDER_REVIEW')}
            </UIText>
          )}
          <UIClickable
            dataTestListId={TestListIds.HiddenMeetupToggle}
            onClick={() => setIsRevealed(!isRevealed)}
          >
            <UIText color="primary">{t(isRevealed ? 'HIDE_MEETUP' : 'VIEW_MEETUP')}</UIText>
          </UIClickable>
        </div>
      )}
    </>
  )
}

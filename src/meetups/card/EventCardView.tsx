import { graphql } from 'react-relay'
import type { EventCardView_event$key } from '@/__generated__/EventCardView_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useClock } from '@/core/time/useClock'
import { classNames } from '@/ui/classNames'
import { ThvBattleIcon } from '@/ui/icons/ThvBattleIcon'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import { AttendingSection } from '../actions/AttendingSection'
import { ClubName } from '../actions/ClubName'
import { useEventRenderer } from '../actions/EventRendererContext'
import { getEventDateAndTimeRange } from '../model/formatMeetupTimes'
import { AttendingSkeleton } from './AttendingSkeleton'
import styles from './EventCardView.module.css'
import { MeetupIndicators } from './MeetupIndicators'

interface Props {
  event: EventCardView_event$key
  className?: string
  isDoneLoadingEventMembership: boolean
  onClick: () => void
}

/** The content of a meetup's card. The name is a button whose tap area covers the whole card. */
export function EventCardView({ className, isDoneLoadingEventMembership, onClick, ...props }: Props) {
  const event = useFragmentData(
    graphql`
      fragment EventCardView_event on Event {
        name
        address
        game
        coverPhotoUrl
        dropId
        club {
          avatarUrl
          id
        }
        ...MeetupIndicators_event
      }
    `,
    props.event,
  )
  const { name, address, game, coverPhotoUrl, dropId, club } = event
  const renderer = useEventRenderer()
  // People travel, and their phone wakes up in another time zone.
  const times = useClock(() => getEventDateAndTimeRange(renderer.event))
  return (
    <div className={classNames(styles.card, className)} data-test-name={name}>
      <MeetupIndicators event={event} />
      <div className={styles.header}>
        <div className={styles.names}>
          <ClubName />
          <button type="button" className={styles.name} onClick={onClick}>
            {dropId && (
              <span className={styles.battle}>
                <ThvBattleIcon width={14} height={12} />
              </span>
            )}
            <UIText variant="h4" weight="bold" color="dark">
              {name}
            </UIText>
          </button>
        </div>
        {club && (
          <UIAvatar
            avatarUrl={coverPhotoUrl || club.avatarUrl}
            name={name}
            size={40}
            avatarStyle="roundedSquare"
            allowRandomBgColor
          />
        )}
      </div>
      {address && (
        <UIText variant="subtitle2" weight="medium" color="dark" className={styles.address}>
          {address}
        </UIText>
      )}
      <UIText variant="h5" weight="medium" color="medium">
        {times}
      </UIText>
      {isDoneLoadingEventMembership ? <AttendingSection /> : <AttendingSkeleton game={game} />}
    </div>
  )
}

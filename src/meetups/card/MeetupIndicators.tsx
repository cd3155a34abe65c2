import { graphql } from 'react-relay'
import type { MeetupIndicators_event$key } from '@/__generated__/MeetupIndicators_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { getTimeBadge } from './getTimeBadge'
import styles from './MeetupIndicators.module.css'

/** Badges on a card's corner, which say that the meetup is today, is new, or has a reward for checking in. */
export function MeetupIndicators(props: { event: MeetupIndicators_event$key }) {
  const { t } = useTranslation()
  const { isPasscodeRewardEligible, seen, eventTime, eventEndTime } = useFragmentData(
    graphql`
      fragment MeetupIndicators_event on Event {
        isPasscodeRewardEligible
        seen
        eventTime
        eventEndTime
      }
    `,
    props.event,
  )
  const timeBadge = useClock(() => getTimeBadge({ eventTime, eventEndTime, seen }))
  const badges = ([timeBadge, isPasscodeRewardEligible ? 'REWARDS' : null] as const).filter(
    (badge) => badge !== null,
  )
  return badges.length > 0 ? (
    <div className={styles.row}>
      {badges.map((badge) => (
        <UIText
          key={badge}
          variant="body2"
          weight="bold"
          textTransform="uppercase"
          className={classNames(styles.badge, badge === 'REWARDS' && styles.rewards)}
        >
          {t(badge)}
        </UIText>
      ))}
    </div>
  ) : null
}

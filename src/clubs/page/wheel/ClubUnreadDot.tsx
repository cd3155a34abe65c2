import { graphql } from 'react-relay'
import type { ClubUnreadDot_club$key } from '@/__generated__/ClubUnreadDot_club.graphql'
import { useUnseenActivity } from '@/activity/unseen/ActivityV2Context'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { hasUnseenClubMeetups } from '../../feed/hasUnseenClubMeetups'
import { UnreadMeetupStore } from '../../feed/UnreadMeetupStore'
import styles from './ClubUnreadDot.module.css'
import { channelUnreadCount } from './channelUnreadCount'
import { clubShowsUnreadDot } from './clubShowsUnreadDot'
import { getUnreadDotId } from './getUnreadDotId'

interface Props {
  club: ClubUnreadDot_club$key
  /** Whether the group is open. */
  isSelected: boolean
}

/** Marks a group in the wheel that has something new. Only the dot is rendered again when that changes. */
export function ClubUnreadDot({ isSelected, ...refs }: Props) {
  const { t } = useTranslation()
  const { id, feedLastUpdatedAt, channels } = useFragmentData(
    graphql`
      fragment ClubUnreadDot_club on Club {
        id
        feedLastUpdatedAt
        channels {
          edges {
            node {
              id
              unreadMentionsCount
              userSettings {
                notificationSetting
                isMuted
              }
            }
          }
        }
      }
    `,
    refs.club,
  )
  // In a channel that was never opened, messages from before the app's first start don't count as new.
  const lastEventSeenMs = useStoredValue(OnboardingStore, 'timeAppFirstLoaded')
  const hasChannelUnread = useUnseenActivity((activity) =>
    (channels?.edges ?? []).some(({ node: { id, unreadMentionsCount, userSettings } }) => {
      const unseen = activity.entityHasUnseen(id, { lastEventSeenMs }) ? 1 : 0
      const isMuted = userSettings?.isMuted ?? false
      const level = userSettings?.notificationSetting ?? 'unset'
      return channelUnreadCount(unseen, unreadMentionsCount ?? 0, isMuted, level) > 0
    }),
  )
  // Updates the dot when the person opens the group's meetups, which writes the value.
  useStoredValue(UnreadMeetupStore, id)
  const hasUnseenMeetups = hasUnseenClubMeetups(id, feedLastUpdatedAt)
  if (!clubShowsUnreadDot(isSelected, hasChannelUnread, hasUnseenMeetups)) return null
  return <span id={getUnreadDotId(id)} role="img" aria-label={t('UNREAD')} className={styles.dot} />
}

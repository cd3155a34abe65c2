import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubMeetupsRow_club$key } from '@/__generated__/ClubMeetupsRow_club.graphql'
import { trackAction } from '@/core/analytics/trackAction'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubFeedPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { EventIcon } from '@/ui/icons/EventIcon'
import { ClubChannelListItem } from '@/ui/lists/ClubChannelListItem'
import { hasUnseenClubMeetups } from '../feed/hasUnseenClubMeetups'
import { UnreadMeetupStore } from '../feed/UnreadMeetupStore'
import rowStyles from './ClubChannelRow.module.css'
import styles from './ClubMeetupsRow.module.css'

/** Leads to the meetups of a club, and says whether there is something new. */
export function ClubMeetupsRow(props: { club: ClubMeetupsRow_club$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const { id, topicId, feedLastUpdatedAt, userSettings } = useFragmentData(
    graphql`
      fragment ClubMeetupsRow_club on Club {
        id
        topicId
        feedLastUpdatedAt
        userSettings {
          isMuted
        }
      }
    `,
    props.club,
  )
  useRefreshOnPush(topicId, PushJsonAction.MODERATION_CLUB_EVENT_APPROVED)
  useRefreshOnPush(topicId, PushJsonAction.MODERATION_CLUB_EVENT_REMOVED)
  // Updates this row when the person opens the meetups, which writes the value.
  useStoredValue(UnreadMeetupStore, id)
  const hasNewMeetups = hasUnseenClubMeetups(id, feedLastUpdatedAt)
  const isMuted = Boolean(userSettings?.isMuted)
  const isMarked = hasNewMeetups && !isMuted

  const open = () => {
    const action = { actionType: 'ClickMeetupFeed', jsonPayload: { hasNewMeetups } }
    void trackAction(environment, action, 'open', 'ClubMeetupsRow')
    navigate(getClubFeedPath(id, baseRoute), { state: GO_BACK_ON_CLOSE })
  }
  return (
    <ClubChannelListItem
      name={t('MEETUPS')}
      icon={
        <>
          <EventIcon width={18} height={18} />
          {isMarked && <span className={styles.unseen} />}
        </>
      }
      hasUnread={isMarked}
      isMuted={isMuted}
      className={rowStyles.row}
      onClick={open}
    />
  )
}

import { graphql } from 'react-relay'
import type { ClubChannelRow_channel$key } from '@/__generated__/ClubChannelRow_channel.graphql'
import type { ClubChannelRow_club$key } from '@/__generated__/ClubChannelRow_club.graphql'
import { useUnseenActivity } from '@/activity/unseen/ActivityV2Context'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { TextChannelStore } from '@/core/storage/TextChannelStore'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { ClubChannelListItem } from '@/ui/lists/ClubChannelListItem'
import styles from './ClubChannelRow.module.css'

interface Props {
  club: ClubChannelRow_club$key
  channel: ClubChannelRow_channel$key
}

/** Leads to a text channel of a club, and says whether there is something new. */
export function ClubChannelRow(props: Props) {
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const club = useFragmentData(
    graphql`
      fragment ClubChannelRow_club on Club {
        id
        userSettings {
          isMuted
        }
      }
    `,
    props.club,
  )
  const { id, name, unreadMentionsCount, userSettings } = useFragmentData(
    graphql`
      fragment ClubChannelRow_channel on Channel {
        id
        name
        unreadMentionsCount
        userSettings {
          isMuted
        }
      }
    `,
    props.channel,
  )
  // In a channel that was never opened, messages from before the app's first start don't count as new.
  const lastEventSeenMs = useStoredValue(OnboardingStore, 'timeAppFirstLoaded')
  const isUnseen = useUnseenActivity((activity) => activity.entityHasUnseen(id, { lastEventSeenMs }))
  const mentions = unreadMentionsCount ?? 0
  return (
    <ClubChannelListItem
      name={name}
      hasUnread={isUnseen || mentions > 0}
      numberUnread={mentions}
      isMuted={Boolean(userSettings?.isMuted || club.userSettings?.isMuted)}
      className={styles.row}
      isReported={useStoredValue(TextChannelStore, id)}
      onClick={() => navigate(getClubChannelPath(club.id, id, baseRoute), { state: GO_BACK_ON_CLOSE })}
    />
  )
}

import { graphql } from 'react-relay'
import type { NotificationSenderAvatar_sender$key } from '@/__generated__/NotificationSenderAvatar_sender.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { usePersonName } from '@/ui/people/usePersonName'

/** Who has caused a notification. A tap opens their profile. */
export function NotificationSenderAvatar(props: { sender: NotificationSenderAvatar_sender$key }) {
  const { hasFeatureFlag } = useFeatureFlags()
  const getName = usePersonName()
  const sender = useFragmentData(
    graphql`
      fragment NotificationSenderAvatar_sender on User {
        id
        username
        displayName
        avatarUrl
        badges {
          badgeType
          alias
        }
      }
    `,
    props.sender,
  )
  return (
    <UserAvatar
      userId={sender.id}
      avatarUrl={sender.avatarUrl}
      name={getName(sender)}
      size={56}
      allowRandomBgColor
      attachedAlias={getCommunityBadgeAlias(hasFeatureFlag, sender.badges)}
    />
  )
}

import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { UIAvatarWithIndicator } from '@/ui/people/UIAvatarWithIndicator'
import type { Friend } from '@/users/friends/useFriendsList'
import { type OnRecipientsSelected, ShareRecipientSource } from './ShareRecipient'
import { ShareRecipientRow } from './ShareRecipientRow'

interface Props {
  friend: Friend
  isSelected: boolean
  onRecipientsSelected: OnRecipientsSelected
}

/** A friend with whom there is no conversation yet. What is shared begins it. */
export function FriendRecipient({ friend, isSelected, onRecipientsSelected }: Props) {
  const { userId, username, displayname, avatarUrl, user } = friend
  const pick = () =>
    onRecipientsSelected(
      [{ channelId: userId, channelName: displayname, channelType: '', clubId: '' }],
      ShareRecipientSource.DM,
    )
  return (
    <ShareRecipientRow
      name={displayname}
      details={username && `@${username}`}
      picture={
        <UIAvatarWithIndicator
          avatarUrl={avatarUrl}
          name={displayname}
          size={64}
          placement="top-left"
          renderIndicator={() => <UserCommunityBadge badges={user?.badges} />}
        />
      }
      isSelected={isSelected}
      onPick={pick}
    />
  )
}

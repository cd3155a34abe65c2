import close from 'ionicons/svg/close.svg?raw'
import mute from 'ionicons/svg/volume-mute.svg?raw'
import { graphql } from 'react-relay'
import type { ConversationRow_channel$key } from '@/__generated__/ConversationRow_channel.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { formatTimeAgo } from '@/core/time/formatTimeAgo'
import { useClock } from '@/core/time/useClock'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { CountBadge } from '@/ui/badges/CountBadge'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { classNames } from '@/ui/classNames'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIAvatarIndicator } from '@/ui/people/UIAvatarIndicator'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { ChannelType } from '../conversation/ChannelType'
import { ConversationAvatar } from '../list/ConversationAvatar'
import { useConversation } from '../list/useConversation'
import styles from './ConversationRow.module.css'

const AVATAR_SIZE = 56

export interface RemovedConversation {
  channelId: string
  isGroup: boolean
  name: string
}

interface Props {
  channel: ConversationRow_channel$key
  /** A tap opens nothing, and a button asks whether to remove the conversation from the list. */
  isEditing: boolean
  onRemove: (conversation: RemovedConversation) => void
}

/** A conversation in the list of the person's own. A tap opens it. */
export function ConversationRow({ isEditing, onRemove, ...props }: Props) {
  const { t, i18n } = useTranslation()
  const navigate = useNavigate()
  const channel = useFragmentData(
    graphql`
      fragment ConversationRow_channel on Channel {
        lastMessageSent
        unreadMessageCount
        userSettings {
          isMuted
        }
        ...useConversation_channel
      }
    `,
    props.channel,
  )
  const { lastMessageSent, unreadMessageCount, userSettings } = channel
  const { conversation, name, details } = useConversation(channel)
  const { id: channelId, type, members } = conversation
  const isGroup = type === ChannelType.DM_GROUP
  const isMuted = userSettings?.isMuted
  const age = useClock(() => (lastMessageSent ? formatTimeAgo(lastMessageSent, i18n.language) : ''))

  const open = () => {
    entryPointTracker.addEntryPoint(EntryPoint.MESSAGES)
    navigate(getDmChannelPath(channelId), { state: GO_BACK_ON_CLOSE })
  }
  const renderIndicator = () => {
    if (unreadMessageCount) return <CountBadge count={unreadMessageCount} className={styles.unread} />
    return !isGroup && <UserCommunityBadge badges={members[0]?.badges} />
  }
  return (
    <PictureRow
      name={
        <UIText weight="bold" color="dark" textOverflow="ellipsis">
          {name}
        </UIText>
      }
      state={Boolean(unreadMessageCount) && t('UNREAD')}
      details={
        <UIText variant="h5" weight="medium" color="medium" textOverflow="ellipsis">
          {details}
        </UIText>
      }
      picture={
        <UIAvatarIndicator size={AVATAR_SIZE} placement="top-left" renderIndicator={renderIndicator}>
          <ConversationAvatar conversation={conversation} name={name} size={AVATAR_SIZE} />
        </UIAvatarIndicator>
      }
      end={
        <div className={classNames(styles.end, isEditing && styles.editing)}>
          <div className={styles.state}>
            {age && (
              <UIText variant="body2" color="medium">
                {age}
              </UIText>
            )}
            <span className={styles.mute} {...(isMuted && { role: 'img', 'aria-label': t('MUTED') })}>
              {isMuted && <UIIcon icon={mute} size={16} color="medium" />}
            </span>
          </div>
          <UIIconButton
            icon={close}
            size={24}
            color="medium"
            aria-label={`${t(isGroup ? 'LEAVE' : 'ARCHIVE_CONVERSATION')}, ${name}`}
            className={styles.remove}
            onClick={() => onRemove({ channelId, isGroup, name })}
          />
        </div>
      }
      dataTestName={name}
      onClick={isEditing ? undefined : open}
    />
  )
}

import type { ReactNode } from 'react'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { GameCode } from '@/core/tables/GameCode'
import { RelativeTimestamp } from '@/core/time/RelativeTimestamp'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { FlareMark } from '@/ui/people/FlareMark'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { UIAvatarIndicator } from '@/ui/people/UIAvatarIndicator'
import { UIText } from '@/ui/text/UIText'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime } from '../message/messageId'
import { QUILLMAR_BOT_USER } from '../message/QUILLMAR_BOT_USER'
import { MessageReactionsBar } from '../reactions/MessageReactionsBar'
import { HiddenMessage } from './HiddenMessage'
import styles from './MessageListItemFrame.module.css'
import { SenderName } from './SenderName'
import { useMessageWarning } from './useMessageWarning'
import { useSender } from './useSender'

const AVATAR_SIZE = 40

/** The props of every component that draws a type of message. */
export interface MessageItemProps {
  message: ChatMessage
  /** Whether it is the first of a group of messages, which has a single header. */
  isFirst: boolean
}

interface FrameProps extends MessageItemProps {
  /** Shown beside the time in the header, instead of the sender's name alone. */
  author?: ReactNode
  /** The game whose badges show beside the sender, by default the chat's. Badges from other games are left out. */
  game?: GameCode
  children?: ReactNode
}

function SenderAvatar({ sender, game }: Pick<ChatMessage, 'sender'> & Pick<FrameProps, 'game'>) {
  const { game: gameOfChat, reportContext, userIdsWithBeacons } = useChat()
  const { hasFeatureFlag } = useFeatureFlags()
  return (
    <UIAvatarIndicator size={AVATAR_SIZE}>
      <PersonAvatar
        person={useSender()(sender)}
        opensProfile={sender.id !== QUILLMAR_BOT_USER.id}
        size={AVATAR_SIZE}
        attachedAlias={getCommunityBadgeAlias(hasFeatureFlag, sender.badges, game ?? gameOfChat)}
        reportContext={reportContext}
      />
      {userIdsWithBeacons?.includes(sender.id) && <FlareMark size={20} />}
    </UIAvatarIndicator>
  )
}

/** Puts a message beside its sender, with the reactions to it below. */
export function MessageListItemFrame({
  message,
  isFirst,
  author = <SenderName sender={message.sender} />,
  game,
  children,
}: FrameProps) {
  const warning = useMessageWarning(message)
  const body = (
    <>
      <div className={styles.body}>{children}</div>
      {message.reactions.length > 0 && <MessageReactionsBar message={message} />}
    </>
  )
  return (
    <div className={styles.frame}>
      {isFirst && <SenderAvatar sender={message.sender} game={game} />}
      <div className={styles.column}>
        {isFirst && (
          <div className={styles.head}>
            {author}{' '}
            <UIText variant="body2" color="medium" className={styles.time}>
              <RelativeTimestamp time={getMessageTime(message)} />
            </UIText>
          </div>
        )}
        {warning ? (
          <HiddenMessage message={message} warning={warning}>
            {body}
          </HiddenMessage>
        ) : (
          body
        )}
      </div>
    </div>
  )
}

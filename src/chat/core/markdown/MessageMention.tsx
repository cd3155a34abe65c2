import { classNames } from '@/ui/classNames'
import { BUTTON_PROPS } from '@/ui/menus/BUTTON_PROPS'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { useChat } from '../ChatContext'
import type { MentionedUser } from '../message/ChatMessage'
import { isSpecialMentionId } from '../message/EVERYONE_MENTION'
import styles from './MessageToken.module.css'

/** Somebody whom a message mentions. A tap opens their profile. */
export function MessageMention({ user: { id, username } }: { user: MentionedUser }) {
  const { viewUser } = useUserProfileDialog()
  const { reportContext } = useChat()
  const isEveryone = isSpecialMentionId(id)
  const button = !isEveryone && { ...BUTTON_PROPS, onClick: () => viewUser(id, reportContext) }
  return (
    <bdi
      {...button}
      className={classNames(styles.token, styles.mention, isEveryone ? styles.everyone : styles.clickable)}
      data-user-id={id}
    >
      @{username}
    </bdi>
  )
}

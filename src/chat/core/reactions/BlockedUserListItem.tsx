import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import type { UserListUser } from '@/ui/people/UserList'
import { UIText } from '@/ui/text/UIText'
import { useChat } from '../ChatContext'
import styles from './BlockedUserListItem.module.css'

interface Props {
  user: UserListUser & { isBlocked: boolean }
  avatarSize: number
}

/** A person in a list. If the viewer has blocked them, they are hidden until the viewer asks to see them. */
export function BlockedUserListItem({ user, avatarSize }: Props) {
  const { t } = useTranslation()
  const { name, isBlocked } = user
  const { reportContext } = useChat()
  const [isRevealed, setIsRevealed] = useState(!isBlocked)
  return (
    <div className={styles.person}>
      {isRevealed ? (
        <PersonAvatar person={user} opensProfile size={avatarSize} reportContext={reportContext} />
      ) : (
        <span className={styles.hidden} style={{ width: avatarSize, height: avatarSize }} />
      )}
      <div className={styles.text}>
        {isRevealed ? (
          <UIText weight="bold" color="dark">
            {name}
          </UIText>
        ) : (
          <UIText color="medium">{t('THIS_USER_IS_HIDDEN')}</UIText>
        )}
        {isBlocked && (
          <button type="button" className={styles.toggle} onClick={() => setIsRevealed(!isRevealed)}>
            {t(isRevealed ? 'HIDE_USER' : 'VIEW_USER')}
          </button>
        )}
      </div>
    </div>
  )
}

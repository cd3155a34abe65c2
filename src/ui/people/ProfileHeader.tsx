import type { ReactNode } from 'react'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import type { Person } from './PeopleContext'
import styles from './ProfileHeader.module.css'
import { UIAvatar } from './UIAvatar'
import { usePersonName } from './usePersonName'

interface Props extends Person {
  avatarUrl?: string | null
  /** Shown over the avatar, such as a logo. */
  renderAvatarAdornment?: () => ReactNode
}

/** Whose account or profile this is: a large avatar above both names. */
export function ProfileHeader({ avatarUrl, displayName, username, renderAvatarAdornment }: Props) {
  const name = usePersonName()({ displayName, username })
  return (
    <div className={styles.header}>
      <div className={styles.avatar}>
        <UIAvatar avatarUrl={avatarUrl} name={name} size={120} allowRandomBgColor />
        {renderAvatarAdornment?.()}
      </div>
      <UISpacer h={10} />
      <h2>
        <UIText variant="h2" weight="bold" color="dark">
          {name}
        </UIText>
      </h2>
      {username && (
        <>
          <UISpacer h={5} />
          <UIText variant="h4" weight="medium" color="dark">
            @{username}
          </UIText>
        </>
      )}
    </div>
  )
}

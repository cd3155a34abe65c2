import type { ReactNode } from 'react'
import { Trans } from '@/core/i18n/Trans'
import { RelativeTimestamp } from '@/core/time/RelativeTimestamp'
import type { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './MeetupAnnouncement.module.css'

interface Props {
  creator: {
    readonly id: string
    readonly avatarUrl?: string | null
    readonly displayName?: string | null
    readonly username?: string | null
  }
  createdAt: string | null | undefined
  /** The creator's badge. */
  alias: BadgeAlias | null
  /** The CSS colour of the creator's name. */
  color?: string
  /** The meetup's card. */
  children: ReactNode
}

/** Shows who created a meetup and when, above its card. */
export default function MeetupAnnouncement({ creator, createdAt, alias, color, children }: Props) {
  const name = creator.displayName || creator.username
  return (
    <div className={styles.row}>
      <UserAvatar
        userId={creator.id}
        avatarUrl={creator.avatarUrl}
        name={name}
        size={40}
        allowRandomBgColor
        attachedAlias={alias}
      />
      <div className={styles.story}>
        <p className={styles.host}>
          <UIText variant="subtitle1" color="dark">
            <Trans
              i18nKey="CREATED_A_MEETUP"
              values={{ displayName: name ?? '' }}
              components={{ DISPLAYNAME: <b style={{ color }} /> }}
            />
          </UIText>{' '}
          <UIText variant="body2" color="medium" className={styles.time}>
            <RelativeTimestamp time={createdAt} />
          </UIText>
        </p>
        {children}
      </div>
    </div>
  )
}

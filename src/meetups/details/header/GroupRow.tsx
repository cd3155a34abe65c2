import { useTranslation } from '@/core/i18n/useTranslation'
import { CommunityHostBadgeIcon } from '@/ui/badges/CommunityHostBadgeIcon'
import type { BadgeGrants } from '@/ui/badges/communityRoles'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { DetailRow } from './DetailRow'
import styles from './GroupRow.module.css'

export interface MeetupGroup {
  readonly id: string
  readonly name: string
  readonly avatarUrl?: string | null
  readonly game?: string | null
  readonly badgeGrants?: BadgeGrants
}

interface Props {
  group: MeetupGroup
  /** Leads to the group. */
  onClick?: () => void
}

export function GroupRow({ group, onClick }: Props) {
  const { t } = useTranslation()
  const { name, avatarUrl, badgeGrants } = group
  const avatar = (
    <div className={styles.avatar}>
      <UIAvatar name={name} avatarUrl={avatarUrl} size={32} avatarStyle="roundedSquare" />
      <CommunityHostBadgeIcon
        entityType="group"
        badgeGrants={badgeGrants}
        variant="stroke"
        size="normal"
        overflow="top-left"
      />
    </div>
  )
  return (
    <DetailRow avatar={avatar} label={t('GROUP')} onClick={onClick}>
      {name}
    </DetailRow>
  )
}

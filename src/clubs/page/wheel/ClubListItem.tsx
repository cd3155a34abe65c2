import { graphql } from 'react-relay'
import type { ClubListItem_club$key } from '@/__generated__/ClubListItem_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CommunityHostBadgeIcon } from '@/ui/badges/CommunityHostBadgeIcon'
import { classNames } from '@/ui/classNames'
import { UIClickable } from '@/ui/menus/UIClickable'
import { UIAvatar } from '@/ui/people/UIAvatar'
import styles from './ClubListItem.module.css'

interface Props {
  club: ClubListItem_club$key
  isSelected?: boolean
  hasUnread?: boolean
  onClick?: () => void
}

/** A group in the wheel. */
export function ClubListItem({ isSelected = false, hasUnread = false, onClick, ...refs }: Props) {
  const { id, name, avatarUrl, badgeGrants } = useFragmentData(
    graphql`
      fragment ClubListItem_club on Club {
        id
        name
        avatarUrl
        badgeGrants
      }
    `,
    refs.club,
  )
  return (
    <UIClickable
      className={classNames(styles.club, isSelected && styles.selected)}
      aria-label={name}
      aria-current={isSelected}
      onClick={onClick}
      data-club-id={id}
    >
      <UIAvatar avatarUrl={avatarUrl} name={name} size={48} avatarStyle="square" textColor="white" />
      <CommunityHostBadgeIcon
        entityType="group"
        badgeGrants={badgeGrants}
        variant="stroke"
        size="large"
        overflow="top-left"
      />
      {hasUnread && <span className={styles.unread} />}
    </UIClickable>
  )
}

import { graphql } from 'react-relay'
import type { ClubListItem_club$key } from '@/__generated__/ClubListItem_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CommunityHostBadgeIcon } from '@/ui/badges/CommunityHostBadgeIcon'
import { classNames } from '@/ui/classNames'
import { UIClickable, type UIClickableProps } from '@/ui/menus/UIClickable'
import { UIAvatar } from '@/ui/people/UIAvatar'
import styles from './ClubListItem.module.css'
import { getUnreadDotId } from './getUnreadDotId'

interface Props extends Omit<UIClickableProps, 'className' | 'color'> {
  club: ClubListItem_club$key
  isSelected?: boolean
}

/** A group as a picture in the wheel. Its dot is passed as its children. */
export function ClubListItem({
  isSelected = false,
  club,
  children,
  'aria-describedby': help = '',
  ...attributes
}: Props) {
  const { id, name, avatarUrl, badgeGrants } = useFragmentData(
    graphql`
      fragment ClubListItem_club on Club {
        id
        name
        avatarUrl
        badgeGrants
      }
    `,
    club,
  )
  return (
    <UIClickable
      {...(!attributes.onClick && { role: 'img' })}
      {...attributes}
      className={classNames(styles.club, isSelected && styles.selected)}
      aria-label={name}
      title={name}
      aria-describedby={`${getUnreadDotId(id)} ${help}`}
      aria-current={isSelected}
      data-club-id={id}
    >
      <UIAvatar avatarUrl={avatarUrl} name={name} size={40} avatarStyle="square" textColor="white" />
      <CommunityHostBadgeIcon
        entityType="group"
        badgeGrants={badgeGrants}
        variant="stroke"
        size="large"
        overflow="top-left"
      />
      {children}
    </UIClickable>
  )
}

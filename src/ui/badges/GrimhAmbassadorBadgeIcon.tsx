import { classNames } from '../classNames'
import { UIImage } from '../images/UIImage'
import { TestIds } from '../test-ids'
import { BADGE_SIZES, type BadgeProps } from './BadgeProps'
import styles from './badges.module.css'
import outline from './grimh-badge.svg?no-inline'
import stroke from './grimh-badge-stroke.svg?no-inline'

/** The badge of Grimhollow's community ambassadors. */
export function GrimhAmbassadorBadgeIcon({ variant, size = 'normal', overflow, className }: BadgeProps) {
  const hasStroke = variant === 'stroke'
  const length = BADGE_SIZES[size] + (hasStroke ? 0 : 2)
  return (
    <UIImage
      src={{ src: hasStroke ? stroke : outline, width: length, height: length }}
      className={classNames(styles.badge, hasStroke && overflow && styles[overflow], className)}
      data-test-id={hasStroke ? undefined : TestIds.GrimhClubNameCaIcon}
    />
  )
}

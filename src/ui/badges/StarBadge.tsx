import type { CSSProperties } from 'react'
import { classNames } from '../classNames'
import { BadgeStarIcon } from '../icons/BadgeStarIcon'
import { BadgeStarStrokeIcon } from '../icons/BadgeStarStrokeIcon'
import { TestIds } from '../test-ids'
import type { ThemeColor } from '../text/ThemeColor'
import { BADGE_SIZES, type BadgeProps } from './BadgeProps'
import styles from './badges.module.css'

export interface StarBadgeProps extends BadgeProps {
  /** Only used by the variant "stroke". */
  strokeWidth?: 'light' | 'normal'
}

interface Props extends StarBadgeProps {
  color: ThemeColor | 'orvenda-orange'
}

/** Morletta's badge, whose colour shows the role. */
export function StarBadge({
  color,
  variant,
  size = 'normal',
  strokeWidth = 'normal',
  overflow,
  className,
}: Props) {
  const measure = { width: BADGE_SIZES[size], height: BADGE_SIZES[size] }
  const [outside, inside] = [`var(--color-${color})`, 'var(--color-on-bright)']
  if (variant === 'stroke') {
    const look = {
      '--color-primary': outside,
      '--color-secondary': inside,
      '--stroke-width': strokeWidth === 'light' ? '2px' : '3px',
    }
    return (
      <BadgeStarStrokeIcon
        {...measure}
        className={classNames(styles.badge, overflow && styles[overflow], className)}
        style={look as CSSProperties}
      />
    )
  }
  return (
    <BadgeStarIcon
      {...measure}
      className={classNames(styles.badge, className)}
      style={{ '--color-outside': outside, '--color-inside': inside } as CSSProperties}
      data-test-id={TestIds.ClubNameCaIcon}
    />
  )
}

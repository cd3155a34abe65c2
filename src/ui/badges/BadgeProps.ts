/** What every badge of a community role takes. */
export interface BadgeProps {
  /** "stroke" sets it off from a picture below. */
  variant?: 'outline' | 'stroke'
  size?: 'small' | 'normal' | 'large'
  /** Lays a badge of the variant "stroke" over a corner of the avatar or square around it. */
  overflow?: 'top-left' | 'top-left-user-56' | 'top-left-square-56'
  className?: string
}

/** In px. */
export const BADGE_SIZES = { small: 14, normal: 16, large: 20 }

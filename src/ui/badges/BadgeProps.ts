/** The props that the badges of all community roles share. */
export interface BadgeProps {
  /** "stroke" adds an outline, for a badge that lies over a picture. */
  variant?: 'outline' | 'stroke'
  size?: 'small' | 'normal' | 'large'
  /** Places a badge of the variant "stroke" over a corner of the avatar or square around it. */
  overflow?: 'top-left' | 'top-left-user-56' | 'top-left-square-56'
  className?: string
}

/** In px. */
export const BADGE_SIZES = { small: 14, normal: 16, large: 20 }

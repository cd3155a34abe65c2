import type { CSSProperties, ReactNode } from 'react'
import { classNames } from '../classNames'
import type { ThemeColor } from './ThemeColor'
import styles from './UIText.module.css'

export const TEXT_VARIANTS = [
  'body1',
  'body2',
  'overline',
  'subtitle1',
  'subtitle2',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
  'headline',
  'heading',
  'subtitle',
  'bodyLg',
  'bodyMd',
  'caption',
  'eyebrow',
] as const

export const TEXT_WEIGHTS = ['light', 'regular', 'medium', 'semiBold', 'bold', 'extraBold', 'black'] as const

interface Props {
  variant?: (typeof TEXT_VARIANTS)[number]
  weight?: (typeof TEXT_WEIGHTS)[number]
  /** Without a colour the text takes that of its surroundings. */
  color?: ThemeColor
  /** Keeps the text on one line and cuts off the rest. */
  textOverflow?: 'ellipsis' | 'clip'
  textTransform?: 'uppercase' | 'capitalize' | 'lowercase'
  className?: string
  style?: CSSProperties
  children?: ReactNode
}

export const UIText = ({
  variant = 'body1',
  weight = 'regular',
  color,
  textOverflow,
  textTransform,
  className,
  style,
  children,
}: Props) => (
  <span
    // Cuts off the end of the text, even if that is written from right to left.
    dir={textOverflow && 'auto'}
    className={classNames(
      styles.text,
      styles[variant],
      styles[weight],
      color && styles[`color-${color}`],
      textOverflow && styles.clipped,
      textOverflow === 'ellipsis' && styles.ellipsis,
      className,
    )}
    style={{ textTransform, ...style }}
  >
    {children}
  </span>
)

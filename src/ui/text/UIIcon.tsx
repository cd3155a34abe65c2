import type { MouseEventHandler } from 'react'
import { classNames } from '../classNames'
import type { ThemeColor } from './ThemeColor'
import styles from './UIIcon.module.css'

interface Props {
  /** The SVG as text, as imported by `import add from 'ionicons/svg/add.svg?raw'`. */
  icon: string
  color?: ThemeColor
  /** In pixels; without it the icon is as large as the text around it. */
  size?: number
  /** The icon's place in a button or a list item. */
  slot?: 'start' | 'end' | 'icon-only'
  onClick?: MouseEventHandler
  className?: string
  dataTestId?: string
  dataTestListId?: string
}

const shapes = new Map<string, string>()

/** The icon as a CSS image, for use as a mask. */
function getShape(icon: string): string {
  const known = shapes.get(icon)
  if (known) return known
  const shape = `url("data:image/svg+xml,${encodeURIComponent(icon)}")`
  shapes.set(icon, shape)
  return shape
}

export const UIIcon = ({
  icon,
  color,
  size,
  slot = 'icon-only',
  onClick,
  className,
  dataTestId,
  dataTestListId,
}: Props) => (
  <span
    slot={slot}
    className={classNames(styles.icon, className)}
    style={{
      maskImage: getShape(icon),
      fontSize: size,
      color: color && `var(--color-${color})`,
    }}
    aria-hidden
    data-test-id={dataTestId}
    data-test-list-id={dataTestListId}
    onClick={onClick}
  />
)

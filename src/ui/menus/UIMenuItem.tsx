import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import styles from './MenuRow.module.css'
import { MenuRowContent, type MenuRowProps } from './MenuRowContent'
import { UIClickable } from './UIClickable'

interface Props extends MenuRowProps {
  description?: string
  /** The colour of the name. */
  color?: ThemeColor
  className?: string
  /** For one of several choices: whether it is the present one. */
  'aria-pressed'?: boolean
  /** Replace the name and the description. */
  children?: ReactNode
}

/** A row of a menu. `disabled` only changes its look: taps still call `onClick`, except in a `UIMenuGroup`. */
export const UIMenuItem = ({
  name,
  description,
  color,
  disabled,
  onClick,
  variant = 'connected',
  dataTestId,
  className,
  'aria-pressed': isPressed,
  children,
  ...end
}: Props) => (
  <UIClickable
    className={classNames(styles.row, styles[variant], disabled && styles.disabled, className)}
    aria-disabled={disabled}
    aria-pressed={onClick && isPressed}
    onClick={onClick}
    dataTestId={dataTestId}
  >
    <MenuRowContent {...end}>
      {children ?? (
        <>
          <UIText weight="bold" color={color}>
            {name}
          </UIText>
          {description && <UIText color="medium">{description}</UIText>}
        </>
      )}
    </MenuRowContent>
  </UIClickable>
)

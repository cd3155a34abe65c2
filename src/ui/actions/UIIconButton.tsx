import type { ComponentProps, MouseEventHandler } from 'react'
import { classNames } from '../classNames'
import { UIIcon } from '../text/UIIcon'
import styles from './UIIconButton.module.css'

interface Props extends Omit<ComponentProps<typeof UIIcon>, 'onClick' | 'slot'> {
  /** What the button does, for people who can't see its icon. */
  'aria-label': string
  onClick?: MouseEventHandler<HTMLButtonElement>
  disabled?: boolean
}

/** A button that takes up no more space than its icon, but has a larger tap area. */
export const UIIconButton = ({
  'aria-label': label,
  onClick,
  disabled,
  className,
  dataTestId,
  dataTestListId,
  ...iconProps
}: Props) => (
  <button
    type="button"
    aria-label={label}
    disabled={disabled}
    className={classNames(styles.button, className)}
    data-test-id={dataTestId}
    data-test-list-id={dataTestListId}
    onClick={onClick}
  >
    <UIIcon {...iconProps} />
  </button>
)

import type { ComponentProps } from 'react'
import { classNames } from '../classNames'
import type { ThemeColor } from '../text/ThemeColor'
import { BUTTON_PROPS } from './BUTTON_PROPS'
import styles from './UIClickable.module.css'

export interface UIClickableProps extends Omit<ComponentProps<'div'>, 'color'> {
  /** Colours the block, and gives its text a colour that is legible on it. */
  color?: ThemeColor
  dataTestId?: string
  dataTestListId?: string
}

/** A block that can be tapped as a whole. */
export const UIClickable = ({
  color,
  className,
  dataTestId,
  dataTestListId,
  ...blockProps
}: UIClickableProps) => (
  <div
    {...(blockProps.onClick && BUTTON_PROPS)}
    {...blockProps}
    className={classNames(
      blockProps.onClick && styles.clickable,
      color && `${styles.painted} ion-color ion-color-${color}`,
      className,
    )}
    data-test-id={dataTestId}
    data-test-list-id={dataTestListId}
  />
)

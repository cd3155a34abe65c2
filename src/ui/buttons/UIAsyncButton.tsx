import { type MouseEvent, type ReactNode, useRef, useState } from 'react'
import { logError } from '@/core/reporting/logError'
import { classNames } from '../classNames'
import { UISpinner } from '../text/UISpinner'
import styles from './UIAsyncButton.module.css'
import { UIButton, type UIButtonProps } from './UIButton'

interface Props extends Omit<UIButtonProps, 'onClick'> {
  /** Busy while the promise runs. A rejection is only logged: tell the person about it in the function itself. */
  onClick?: (event: MouseEvent<HTMLElement>) => unknown
  /** Shows the button as busy with something that was started elsewhere. */
  isBusy?: boolean
  btnContentClassName?: string
  /** Shown before the label, such as an icon. */
  uiButtonSlots?: ReactNode
}

export function UIAsyncButton({
  onClick,
  disabled,
  isBusy = false,
  btnContentClassName,
  uiButtonSlots,
  'aria-disabled': isUnavailable = false,
  children,
  ...buttonProps
}: Props) {
  const [hasBegun, setHasBegun] = useState(false)
  const isRunning = useRef(false)
  const isProcessing = hasBegun || isBusy

  const run = async (event: MouseEvent<HTMLElement>) => {
    // The tap must not reach the element around the button either.
    if (isRunning.current || isBusy) return event.stopPropagation()
    isRunning.current = true
    setHasBegun(true)
    try {
      await onClick?.(event)
    } catch (error) {
      logError('onClick', 'onClick', 'UIAsyncButton', error)
    }
    isRunning.current = false
    setHasBegun(false)
  }

  return (
    <UIButton
      {...buttonProps}
      disabled={disabled}
      // With the attribute `disabled`, the button would lose the keyboard focus.
      aria-disabled={isProcessing || isUnavailable}
      aria-busy={isProcessing}
      onClick={run}
    >
      {uiButtonSlots}
      <span className={classNames(isProcessing && styles.hidden, btnContentClassName)}>{children}</span>
      {isProcessing && <UISpinner className={styles.spinner} />}
    </UIButton>
  )
}

import { defineCustomElement } from '@ionic/core/components/ion-checkbox.js'
import { type MouseEventHandler, useEffect, useEffectEvent, useRef } from 'react'
import { classNames } from '../classNames'
import { useControlClass } from '../controls/useControlClass'
import { withFlushSync } from '../controls/withFlushSync'
import type { ThemeColor } from '../text/ThemeColor'
import styles from './UICheckbox.module.css'

defineCustomElement()

interface Props {
  /** What is ticked, for people who can't see the text beside the box. */
  'aria-label': string
  checked?: boolean
  /** The box always shows `checked`. A tap changes nothing by itself. */
  isControlled?: boolean
  /** Called when a tap has changed the box or, if it is controlled, when `checked` has changed. */
  onChange?: (checked: boolean) => void
  onClick?: MouseEventHandler
  color?: ThemeColor
  disabled?: boolean
  className?: string
  dataTestId?: string
}

export function UICheckbox({
  checked = false,
  isControlled = false,
  onChange,
  color = 'success',
  className,
  dataTestId,
  ...boxProps
}: Props) {
  const lastChecked = useRef(checked)
  const tellChange = useEffectEvent(() => {
    if (isControlled && lastChecked.current !== checked) onChange?.(checked)
    lastChecked.current = checked
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `checked` calls `onChange`
  useEffect(() => tellChange(), [checked])

  return (
    <ion-checkbox
      {...boxProps}
      ref={useControlClass(classNames(styles.checkbox, color === 'white' && styles.white, className))}
      checked={checked}
      color={color}
      data-test-id={dataTestId}
      onionChange={withFlushSync(({ target, detail }) => {
        if (isControlled) target.checked = checked
        else onChange?.(detail.checked)
      })}
    />
  )
}

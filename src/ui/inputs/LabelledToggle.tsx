import { defineCustomElement } from '@ionic/core/components/ion-toggle.js'
import type { JSX, ReactNode } from 'react'
import { classNames } from '../classNames'
import { useControlClass } from '../controls/useControlClass'
import { withFlushSync } from '../controls/withFlushSync'
import { UIText } from '../text/UIText'
import styles from './LabelledToggle.module.css'

defineCustomElement()

interface Props extends Omit<JSX.IntrinsicElements['ion-toggle'], 'ref'> {
  label?: string
  /** Draws the label instead of the usual text. */
  customRenderUIText?: (label: string | undefined, disabled: boolean) => ReactNode
  /** The class of the row. */
  className?: string
  toggleClassName?: string
  /** The test id of the row. */
  dataTestIdInput?: string
}

/** A row with a text and a switch. A tap on either turns the switch. */
export const LabelledToggle = ({
  label,
  customRenderUIText,
  disabled = false,
  className,
  toggleClassName,
  dataTestIdInput,
  onionChange,
  ...toggleProps
}: Props) => (
  <div className={className} data-test-id={dataTestIdInput}>
    <ion-toggle
      {...toggleProps}
      ref={useControlClass(classNames(styles.toggle, toggleClassName))}
      disabled={disabled}
      justify="space-between"
      onionChange={withFlushSync(onionChange)}
    >
      {customRenderUIText
        ? customRenderUIText(label, disabled)
        : label && (
            <UIText variant="h4" weight="medium" color={disabled ? 'light' : 'dark'}>
              {label}
            </UIText>
          )}
    </ion-toggle>
  </div>
)

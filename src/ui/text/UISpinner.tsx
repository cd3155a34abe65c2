import { defineCustomElement } from '@ionic/core/components/ion-spinner.js'
import { classNames } from '../classNames'
import { useControlClass } from '../controls/useControlClass'
import { TestIds } from '../test-ids'
import type { ThemeColor } from './ThemeColor'
import styles from './UISpinner.module.css'

defineCustomElement()

export const DEFAULT_SPINNER_SIZE = 24

interface Props {
  /** In pixels. */
  size?: number
  /** Without a colour the spinner takes that of the text around it. */
  color?: ThemeColor
  className?: string
}

export const UISpinner = ({ size = DEFAULT_SPINNER_SIZE, color, className }: Props) => (
  // biome-ignore lint/a11y/noAriaHiddenOnFocusable: it takes no focus
  <ion-spinner
    ref={useControlClass(classNames(!color && styles.uncoloured, className))}
    name="crescent"
    color={color}
    style={{ width: size, height: size }}
    aria-hidden="true"
    data-test-id={TestIds.IonSpinnerId}
  />
)

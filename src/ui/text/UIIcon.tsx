import { defineCustomElement } from '@ionic/core/components/ion-icon.js'
import type { MouseEventHandler } from 'react'
import { useControlClass } from '../controls/useControlClass'
import type { ThemeColor } from './ThemeColor'

defineCustomElement()

interface Props {
  /** An icon of `ionicons/icons`. */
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

export const UIIcon = ({
  size,
  slot = 'icon-only',
  className,
  dataTestId,
  dataTestListId,
  ...iconProps
}: Props) => (
  // biome-ignore lint/a11y/noAriaHiddenOnFocusable: it takes no focus
  <ion-icon
    {...iconProps}
    ref={useControlClass(className)}
    slot={slot}
    style={{ fontSize: size }}
    aria-hidden="true"
    data-test-id={dataTestId}
    data-test-list-id={dataTestListId}
  />
)

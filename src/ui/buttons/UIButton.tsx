import { defineCustomElement } from '@ionic/core/components/ion-button.js'
import type { JSX } from 'react'
import { classNames } from '../classNames'
import { useControlClass } from '../controls/useControlClass'
import type { ThemeColor } from '../text/ThemeColor'
import styles from './UIButton.module.css'

defineCustomElement()

type ShellButtonProps = Omit<JSX.IntrinsicElements['ion-button'], 'ref' | 'color'>

export interface UIButtonProps extends ShellButtonProps {
  /** Always one of ours: the shell has a blue of its own for hovered buttons without a colour. */
  color?: ThemeColor | 'blue-grey'
  /** The heights and the edges of the web site's buttons. */
  discoverySize?: 'default' | 'large'
  discoveryShadow?: 'default' | 'light'
  className?: string
  dataTestId?: string
  dataTestListId?: string
}

export const UIButton = ({
  color = 'primary',
  discoverySize,
  discoveryShadow,
  className,
  dataTestId,
  dataTestListId,
  ...shellProps
}: UIButtonProps) => (
  <ion-button
    {...shellProps}
    color={color}
    ref={useControlClass(
      classNames(
        styles.button,
        discoverySize && styles[`${discoverySize}Size`],
        discoveryShadow && styles[`${discoveryShadow}Shadow`],
        className,
      ),
    )}
    data-test-id={dataTestId}
    data-test-list-id={dataTestListId}
  />
)

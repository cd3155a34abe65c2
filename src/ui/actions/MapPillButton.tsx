import type { ComponentProps, ReactNode } from 'react'
import { UIText } from '../text/UIText'
import styles from './MapPillButton.module.css'

interface Props extends Pick<ComponentProps<'button'>, 'aria-pressed' | 'onClick'> {
  name: string
  /** Shown before the name. */
  icon?: ReactNode
  /** Shown after the name. */
  children?: ReactNode
  dataTestId?: string
}

/** A button on a map. With `aria-pressed`, it turns something on and off. */
export const MapPillButton = ({ name, icon, children, dataTestId, ...button }: Props) => (
  <button type="button" className={styles.button} data-test-id={dataTestId} {...button}>
    {icon}
    <UIText variant="subtitle2" weight="bold">
      {name}
    </UIText>
    {children}
  </button>
)

import type { ComponentProps } from 'react'
import styles from './MapRoundButton.module.css'

interface Props
  extends Pick<ComponentProps<'button'>, 'aria-pressed' | 'aria-expanded' | 'onClick' | 'children'> {
  /** What the button does, for those who don't see its icon. */
  'aria-label': string
}

/** A button with an icon that lies on a map. */
export const MapRoundButton = (props: Props) => <button type="button" className={styles.button} {...props} />

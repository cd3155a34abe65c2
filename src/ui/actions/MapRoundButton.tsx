import type { ComponentProps } from 'react'
import styles from './MapRoundButton.module.css'

interface Props
  extends Pick<ComponentProps<'button'>, 'aria-pressed' | 'aria-expanded' | 'onClick' | 'children'> {
  /** What the button does, for people who can't see its icon. */
  'aria-label': string
}

/** An icon button on a map. */
export const MapRoundButton = (props: Props) => <button type="button" className={styles.button} {...props} />

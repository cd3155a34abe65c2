import type { ComponentProps } from 'react'
import styles from './SpokenText.module.css'

/** What only screen readers say, since everybody else sees it. */
export const SpokenText = (props: Omit<ComponentProps<'div'>, 'className'>) => (
  <div {...props} className={styles.text} />
)

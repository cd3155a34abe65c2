import type { ComponentProps } from 'react'
import styles from './ScreenReaderText.module.css'

/** A text for screen readers only, since everybody else can see what it says. */
export const ScreenReaderText = (props: Omit<ComponentProps<'div'>, 'className'>) => (
  <div {...props} className={styles.text} />
)

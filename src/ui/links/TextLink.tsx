import type { ComponentProps } from 'react'
import styles from './TextLink.module.css'
import { UILink } from './UILink'

/** A link within a sentence, by its colour and line easy to tell from the words around it. */
export const TextLink = (props: Omit<ComponentProps<typeof UILink>, 'className'>) => (
  <UILink {...props} className={styles.link} />
)

import type { ComponentProps } from 'react'
import styles from './TextLink.module.css'
import { UILink } from './UILink'

interface Props extends Omit<ComponentProps<typeof UILink>, 'className' | 'href' | 'onClick'> {
  /** Without an address, it is a button. */
  href?: string
  onClick?: () => void
}

/** A link within a sentence, set apart from the words around it by its colour and underline. */
export const TextLink = ({ href, onClick, children, ...link }: Props) =>
  href === undefined ? (
    <button type="button" onClick={onClick} className={styles.link}>
      {children}
    </button>
  ) : (
    <UILink {...link} href={href} onClick={onClick} className={styles.link}>
      {children}
    </UILink>
  )

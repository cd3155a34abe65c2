import type { ReactNode } from 'react'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '@/ui/links/UILink'
import styles from './GuidelinesLink.module.css'

/** Stands in the text of a notification. */
export const GuidelinesLink = ({ children }: { children?: ReactNode }) => (
  <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link}>
    {children}
  </UILink>
)

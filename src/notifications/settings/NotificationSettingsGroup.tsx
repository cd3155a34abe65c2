import type { ReactNode } from 'react'
import { UIText } from '@/ui/text/UIText'
import styles from './NotificationSettingsGroup.module.css'

interface Props {
  name: string
  children: ReactNode
}

/** Settings about one subject. */
export const NotificationSettingsGroup = ({ name, children }: Props) => (
  <section className={styles.group}>
    <h2 className={styles.name}>
      <UIText variant="h4" weight="bold" color="medium" textTransform="uppercase">
        {name}
      </UIText>
    </h2>
    {children}
  </section>
)

import type { ReactNode } from 'react'
import { AreSettingsDisabledContext } from '@/ui/inputs/AreSettingsDisabledContext'
import { UIText } from '@/ui/text/UIText'
import styles from './NotificationSettingsGroup.module.css'

interface Props {
  name: string
  /** Disables or enables all settings inside. Without it, each uses its own `disabled`. */
  disabled?: boolean
  children: ReactNode
}

/** Settings about one subject. */
export const NotificationSettingsGroup = ({ name, disabled, children }: Props) => (
  <section className={styles.group}>
    <h2 className={styles.name}>
      <UIText variant="h4" weight="bold" color="medium" textTransform="uppercase">
        {name}
      </UIText>
    </h2>
    <AreSettingsDisabledContext value={disabled}>{children}</AreSettingsDisabledContext>
  </section>
)

import type { ReactNode } from 'react'
import { UIText } from '../text/UIText'
import styles from './Samples.module.css'

/** A row of samples under a small heading. */
export const Samples = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className={styles.samples}>
    <UIText variant="h5" weight="semiBold" color="medium">
      {name}
    </UIText>
    <div className={styles.row}>{children}</div>
  </div>
)

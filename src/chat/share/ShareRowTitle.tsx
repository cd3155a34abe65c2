import { UIText } from '@/ui/text/UIText'
import styles from './ShareRowTitle.module.css'

/** The title above a row of places to share with. */
export const ShareRowTitle = ({ children }: { children: string }) => (
  <h3 className={styles.title}>
    <UIText variant="subtitle1" weight="bold" color="medium" textTransform="uppercase">
      {children}
    </UIText>
  </h3>
)

import type { ReactNode } from 'react'
import { UIText } from '@/ui/text/UIText'
import styles from './ListItem.module.css'

interface Props {
  /** A picture of whoever the news is about, 40 pixels wide. */
  picture: ReactNode
  news: ReactNode
  /** The card that it is about. */
  children: ReactNode
}

/** A card in a list, below a line that says why it is there. */
export const ListItem = ({ picture, news, children }: Props) => (
  <div className={styles.item}>
    {picture}
    <div>
      <UIText variant="subtitle1" color="dark" className={styles.news}>
        {news}
      </UIText>
      {children}
    </div>
  </div>
)

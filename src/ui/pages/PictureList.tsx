import type { ReactNode } from 'react'
import { UIText } from '../text/UIText'
import styles from './PictureList.module.css'

interface Item {
  id: string
  picture: ReactNode
  name: string
  details?: string | null
}

/** Things by their pictures and names, one below the other. */
export const PictureList = ({ items }: { items: readonly Item[] }) => (
  <ul className={styles.list}>
    {items.map(({ id, picture, name, details }) => (
      <li key={id} className={styles.row}>
        {picture}
        <div className={styles.text}>
          <UIText weight="bold" color="dark">
            {name}
          </UIText>
          {details && (
            <UIText variant="bodyMd" color="medium">
              {details}
            </UIText>
          )}
        </div>
      </li>
    ))}
  </ul>
)

import type { ReactNode } from 'react'
import { UIText } from '../text/UIText'
import styles from './PictureRow.module.css'

interface Props {
  picture: ReactNode
  name: string
  details?: string | null
}

/** One thing in a list, by its picture and name. */
export const PictureRow = ({ picture, name, details }: Props) => (
  <div className={styles.row}>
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
  </div>
)

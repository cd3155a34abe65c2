import type { ReactNode } from 'react'
import { UIText } from '../text/UIText'
import styles from './PictureNote.module.css'

interface Props {
  picture: ReactNode
  children: string
}

/** A picture and a sentence, for a page that has nothing else to show. */
export const PictureNote = ({ picture, children }: Props) => (
  <div className={styles.note}>
    {picture}
    <p>
      <UIText weight="medium" color="dark">
        {children}
      </UIText>
    </p>
  </div>
)

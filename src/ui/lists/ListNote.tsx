import { UIText } from '../text/UIText'
import styles from './ListNote.module.css'

/** The text of a list that has nothing to show. If the whole page is empty, use a `PictureNote` instead. */
export const ListNote = ({ children }: { children: string }) => (
  <p className={styles.note}>
    <UIText weight="medium" color="dark">
      {children}
    </UIText>
  </p>
)

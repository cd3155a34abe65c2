import { UIText } from '../text/UIText'
import styles from './ListNote.module.css'

/** What a list says that has nothing to show. Where the whole page is empty, there is a `PictureNote` instead. */
export const ListNote = ({ children }: { children: string }) => (
  <p className={styles.note}>
    <UIText weight="medium" color="dark">
      {children}
    </UIText>
  </p>
)

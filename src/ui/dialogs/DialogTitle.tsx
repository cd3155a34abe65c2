import { type ComponentProps, createContext, useContext } from 'react'
import { UIText } from '../text/UIText'
import styles from './DialogTitle.module.css'

export const DialogTitleIdContext = createContext<string | undefined>(undefined)

/** The heading that screen readers announce when the dialog around it opens. */
export const DialogTitle = (props: ComponentProps<typeof UIText>) => (
  <h2 id={useContext(DialogTitleIdContext)} className={styles.title}>
    <UIText variant="h3" weight="bold" color="dark" {...props} />
  </h2>
)

import { UIText } from '../text/UIText'
import styles from './PageTitle.module.css'

interface Props {
  children: string | undefined
  /** A smaller line below, such as what is selected. */
  details?: string
}

/** The name of a page, which looks the same on all of them. */
export const PageTitle = ({ children, details }: Props) => {
  const title = (
    <UIText variant="h3" weight="bold" color="dark" textOverflow="ellipsis">
      {children}
    </UIText>
  )
  if (!details) return title
  return (
    <span className={styles.lines}>
      {title}
      <UIText variant="body2" color="medium" textOverflow="ellipsis">
        {details}
      </UIText>
    </span>
  )
}

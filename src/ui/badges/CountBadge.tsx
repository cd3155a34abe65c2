import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import styles from './CountBadge.module.css'

interface Props {
  count: number
  textColor?: ThemeColor
  preCountContent?: ReactNode
  postCountContent?: ReactNode
  /** This class also has to set the pill's background. */
  className?: string
}

/** A small pill with a count, which is "99+" above 99. */
export const CountBadge = ({
  count,
  textColor = 'white',
  preCountContent,
  postCountContent,
  className,
}: Props) => (
  <div className={classNames(styles.pill, className)}>
    {preCountContent}
    <UIText variant="body2" weight="bold" color={textColor} className={styles.count}>
      {count > 99 ? '99+' : count}
    </UIText>
    {postCountContent}
  </div>
)

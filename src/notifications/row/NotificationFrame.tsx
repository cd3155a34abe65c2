import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatTimeAgo } from '@/core/time/formatTimeAgo'
import { useClock } from '@/core/time/useClock'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIText } from '@/ui/text/UIText'
import styles from './NotificationFrame.module.css'

export interface NotificationFrameProps {
  /** What has happened. */
  children: ReactNode
  /** Whether it contains a link. A tap on that opens the link, and reaches the row, too. */
  hasLink?: boolean
  /** What the person can do about it, or has done. A tap there reaches the row, too. */
  actions?: ReactNode
  /** Something that comes and goes while the row is in view. Beside the age, it doesn't move other rows. */
  besideAge?: ReactNode
  onClick?: () => void
  dataTestListId?: string
}

interface Props extends NotificationFrameProps {
  picture: ReactNode
  sentAt: string
}

/** What all rows of the notifications tab have in common. */
export function NotificationFrame({ picture, sentAt, actions, besideAge, children, ...row }: Props) {
  const { i18n } = useTranslation()
  const age = useClock(() => formatTimeAgo(sentAt, i18n.language))
  return (
    <PictureRow
      {...row}
      className={styles.row}
      textClassName={styles.text}
      picture={picture}
      name={
        <UIText color="dark" className={styles.news}>
          {children}
        </UIText>
      }
      details={
        <>
          <div className={styles.age}>
            <UIText variant="h5" color="medium">
              {age}
            </UIText>
            {besideAge && <div className={styles.besideAge}>{besideAge}</div>}
          </div>
          {actions && <div className={styles.actions}>{actions}</div>}
        </>
      }
    />
  )
}

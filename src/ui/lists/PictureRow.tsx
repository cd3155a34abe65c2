import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import { UILink } from '../links/UILink'
import { UIText } from '../text/UIText'
import styles from './PictureRow.module.css'

interface Props {
  picture?: ReactNode
  /** A text gets the look of a name. */
  name: ReactNode
  /** A text gets two lines at most. */
  details?: ReactNode
  time?: string
  /** A badge, a count, or controls. Taps that they don't keep to themselves are the row's. */
  end?: ReactNode
  /** Where the row leads. */
  href?: string
  onClick?: () => void
  className?: string
  dataTestId?: string
  dataTestListId?: string
}

/** One thing in a list, by its picture and name. The row as a whole can be tapped, its name by keyboard and reader. */
export function PictureRow({
  picture,
  name,
  details,
  time,
  end,
  href,
  onClick,
  className,
  dataTestId,
  dataTestListId,
}: Props) {
  const title =
    typeof name === 'string' ? (
      <UIText weight="bold" color="dark">
        {name}
      </UIText>
    ) : (
      name
    )
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the button in it is for the keyboard
    // biome-ignore lint/a11y/useKeyWithClickEvents: and its clicks come here
    <div
      className={classNames(styles.row, className)}
      data-test-id={dataTestId}
      data-test-list-id={dataTestListId}
      onClick={onClick}
    >
      {picture}
      <div className={styles.text}>
        {href !== undefined && (
          <UILink href={href} className={styles.action}>
            {title}
          </UILink>
        )}
        {href === undefined && onClick && (
          <button type="button" className={styles.action}>
            {title}
          </button>
        )}
        {href === undefined && !onClick && title}
        {typeof details === 'string' && details ? (
          <UIText variant="bodyMd" color="medium" className={styles.details}>
            {details}
          </UIText>
        ) : (
          details
        )}
      </div>
      {(time || end) && (
        <div className={styles.end}>
          {time && (
            <UIText variant="caption" color="medium">
              {time}
            </UIText>
          )}
          {end}
        </div>
      )}
    </div>
  )
}

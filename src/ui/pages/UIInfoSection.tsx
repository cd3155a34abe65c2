import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import { UIClickable } from '../menus/UIClickable'
import { UISpacer } from '../text/UISpacer'
import styles from './UIInfoSection.module.css'

interface Props {
  renderStartAdornment?: () => ReactNode
  renderEndAdornment?: () => ReactNode
  onClick?: () => void
  className?: string
  children?: ReactNode
}

/** A rounded row with some information, between an icon and, for instance, a button. */
export function UIInfoSection({
  renderStartAdornment,
  renderEndAdornment,
  onClick,
  className,
  children,
}: Props) {
  const content = (
    <>
      {renderStartAdornment && (
        <>
          {renderStartAdornment()}
          <UISpacer w={16} />
        </>
      )}
      <div className={styles.content}>{children}</div>
      {renderEndAdornment?.()}
    </>
  )
  const rowClass = classNames(styles.row, className)
  return onClick ? (
    <UIClickable className={rowClass} onClick={() => onClick()}>
      {content}
    </UIClickable>
  ) : (
    <section className={rowClass}>{content}</section>
  )
}

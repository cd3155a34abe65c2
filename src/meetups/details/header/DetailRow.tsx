import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { UIInfoSection } from '@/ui/pages/UIInfoSection'
import { UIText } from '@/ui/text/UIText'
import styles from './DetailRow.module.css'

interface Props {
  /** What stands before it: an icon, or an avatar that can be tapped by itself. */
  start: ReactNode
  label: string
  /** The CSS colour of the value. */
  color?: string
  onClick?: () => void
  children: ReactNode
}

/** One fact about a meetup, such as its host. */
export function DetailRow({ start, label, color, onClick, children }: Props) {
  const texts = (
    <>
      <UIText variant="h4" weight="bold" color="medium">
        {label}
      </UIText>
      <UIText variant="h4" weight="bold" color={color ? undefined : 'dark'} style={{ color }}>
        {children}
      </UIText>
    </>
  )
  return (
    <UIInfoSection className={styles.row} renderStartAdornment={() => start}>
      {onClick ? (
        <button type="button" className={classNames(styles.text, styles.reach)} onClick={onClick}>
          {texts}
        </button>
      ) : (
        <div className={styles.text}>{texts}</div>
      )}
    </UIInfoSection>
  )
}

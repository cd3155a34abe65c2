import chevronForward from 'ionicons/svg/chevron-forward.svg?raw'
import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { UIInfoSection } from '@/ui/pages/UIInfoSection'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './DetailRow.module.css'

interface Props {
  avatar: ReactNode
  label: string
  /** The CSS colour of the name. */
  color?: string
  onClick?: () => void
  /** The name of the host or the group. */
  children: ReactNode
}

/** The meetup's host or group. */
export function DetailRow({ avatar, label, color, onClick, children }: Props) {
  const texts = (
    <>
      <UIText variant="body2" weight="medium" color="medium">
        {label}
      </UIText>
      <UIText variant="bodyMd" weight="bold" color={color ? undefined : 'dark'} style={{ color }}>
        {children}
      </UIText>
    </>
  )
  return (
    <UIInfoSection
      className={styles.row}
      renderStartAdornment={() => avatar}
      renderEndAdornment={() => onClick && <UIIcon icon={chevronForward} size={16} color="medium" />}
    >
      {onClick ? (
        <button type="button" className={classNames(styles.text, styles.open)} onClick={onClick}>
          {texts}
        </button>
      ) : (
        <div className={styles.text}>{texts}</div>
      )}
    </UIInfoSection>
  )
}

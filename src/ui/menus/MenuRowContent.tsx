import chevronForward from 'ionicons/svg/chevron-forward.svg?raw'
import type { MouseEventHandler, ReactNode } from 'react'
import { UIIcon } from '../text/UIIcon'
import styles from './MenuRow.module.css'

/** The props that both kinds of menu rows share. */
export interface MenuRowProps {
  name?: string
  /** Replaces the arrow at the row's end. */
  renderEndAdornment?: () => ReactNode
  hideEndAdornment?: boolean
  disabled?: boolean
  onClick?: MouseEventHandler
  /** In a `UIMenuGroup`, the group sets this. */
  variant?: 'connected' | 'disconnected'
  dataTestId?: string
}

type Props = Pick<MenuRowProps, 'renderEndAdornment' | 'hideEndAdornment'> & { children: ReactNode }

export const MenuRowContent = ({ renderEndAdornment, hideEndAdornment, children }: Props) => (
  <>
    <div className={styles.content}>{children}</div>
    {renderEndAdornment
      ? renderEndAdornment()
      : !hideEndAdornment && <UIIcon icon={chevronForward} size={16} color="dark" />}
  </>
)

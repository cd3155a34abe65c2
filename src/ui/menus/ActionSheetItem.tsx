import type { ReactElement } from 'react'
import type { ThemeColor } from '../text/ThemeColor'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './ActionSheet.module.css'
import { UIMenuItem } from './UIMenuItem'

interface Props {
  /** An SVG as text, see `UIIcon`, or one of the app's own icons, 20 pixels in size. */
  icon: string | ReactElement
  color?: ThemeColor
  disabled?: boolean
  onClick: () => void
  dataTestId?: string
  children: string
}

export const ActionSheetItem = ({ icon, color = 'dark', disabled, onClick, dataTestId, children }: Props) => (
  <UIMenuItem
    hideEndAdornment
    variant="disconnected"
    disabled={disabled}
    dataTestId={dataTestId}
    onClick={onClick}
  >
    <span className={styles.item}>
      {typeof icon === 'string' ? <UIIcon icon={icon} size={20} color={color} /> : icon}
      <UIText weight="bold" color={color}>
        {children}
      </UIText>
    </span>
  </UIMenuItem>
)

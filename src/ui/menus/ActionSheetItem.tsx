import type { ThemeColor } from '../text/ThemeColor'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './ActionSheet.module.css'
import { UIMenuItem } from './UIMenuItem'

interface Props {
  /** An SVG as text, see `UIIcon`. */
  icon: string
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
      <UIIcon icon={icon} size={20} color={color} />
      <UIText weight="bold" color={color}>
        {children}
      </UIText>
    </span>
  </UIMenuItem>
)

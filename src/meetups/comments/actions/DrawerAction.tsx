import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import type { ThemeColor } from '@/ui/text/ThemeColor'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './DrawerAction.module.css'

interface Props {
  icon: string
  color?: ThemeColor
  onClick: () => void
  children: string
}

/** One thing to do, in a drawer. */
export const DrawerAction = ({ icon, color = 'dark', onClick, children }: Props) => (
  <UIMenuItem hideEndAdornment onClick={onClick}>
    <span className={styles.action}>
      <UIIcon icon={icon} size={20} color={color} />
      <UIText weight="bold" color={color}>
        {children}
      </UIText>
    </span>
  </UIMenuItem>
)

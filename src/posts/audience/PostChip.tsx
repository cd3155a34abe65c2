import type { ReactNode } from 'react'
import { UIClickable, type UIClickableProps } from '@/ui/menus/UIClickable'
import { UIText } from '@/ui/text/UIText'
import styles from './PostChip.module.css'

interface Props extends Pick<UIClickableProps, 'onClick' | 'aria-label' | 'aria-haspopup' | 'aria-busy'> {
  icon: ReactNode
  text: string
  /** Shown after the text. */
  children?: ReactNode
}

/** A short piece of information about a post, in a frame. With `onClick`, it is a button. */
export const PostChip = ({ icon, text, children, ...props }: Props) => (
  <UIClickable {...props} className={styles.chip}>
    {icon}
    {text && (
      <UIText variant="subtitle2" weight="semiBold" className={styles.text}>
        {text}
      </UIText>
    )}
    {children}
  </UIClickable>
)

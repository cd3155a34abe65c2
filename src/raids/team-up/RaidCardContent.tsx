import type { ReactNode } from 'react'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { UIText } from '@/ui/text/UIText'
import styles from './RaidCardContent.module.css'

interface Props {
  title: string
  text: ReactNode
  /** Shown between the text and the buttons. */
  children?: ReactNode
  buttons: ReactNode
}

/** What the card of a raid tells people, and what they can do about it. */
export const RaidCardContent = ({ title, text, children, buttons }: Props) => (
  <div ref={focusOnMount} tabIndex={-1} className={styles.content}>
    <div className={styles.texts}>
      <DialogTitle variant="h2" weight="extraBold">
        {title}
      </DialogTitle>
      <UIText color="medium">{text}</UIText>
    </div>
    {children}
    <div className={styles.buttons}>{buttons}</div>
  </div>
)

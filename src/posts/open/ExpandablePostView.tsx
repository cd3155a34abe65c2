import type { ReactNode, RefObject } from 'react'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './ExpandablePostView.module.css'
import { ExpandedPostLayout, type PostSlots } from './ExpandedPostLayout'

interface Props extends DialogControls, PostSlots {
  /** The small picture that the post grows out of, and shrinks back into. */
  thumbnail: RefObject<HTMLElement | null>
  /** Dialogs about the post. */
  children: ReactNode
}

/** The dialog itself stays still, since each part of the post moves in its own way. */
const keepStill = () => ({})

/** A whole post, shown over the app. */
export const ExpandablePostView = ({ isOpen, close, onDidDismiss, children, ...layout }: Props) => (
  <UIDialog
    type="custom"
    isFullScreen
    isOpen={isOpen}
    close={close}
    onDidDismiss={onDidDismiss}
    look={keepStill}
    contentClassName={styles.layer}
  >
    <ExpandedPostLayout close={close} {...layout} />
    {children}
  </UIDialog>
)

import type { ReactNode, RefObject } from 'react'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './ExpandablePostView.module.css'
import { ExpandedPostLayout, type PostSlots } from './ExpandedPostLayout'

interface Props extends DialogControls, PostSlots {
  /** The small picture out of which the post grows, and into which it shrinks. */
  thumbnail: RefObject<HTMLElement | null>
  /** Dialogs about the post. */
  children: ReactNode
}

/** The parts of the post move, each in its own way. */
const keepStill = () => ({})

/** A whole post over the app, for a moment. */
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

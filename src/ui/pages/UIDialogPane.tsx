import type { ReactNode } from 'react'
import type { UIModalProps } from '../dialogs/UIModal'

export interface UIDialogPaneProps
  extends Omit<UIModalProps, 'isAnimated' | 'backdropDismiss' | 'modalContentClassName' | 'onEscape'> {
  headerText?: string
  renderHeaderStart?: () => ReactNode
  renderHeaderEnd?: () => ReactNode
  respectSafeArea?: boolean
  scrollable?: boolean
  paneContentClassName?: string
  className?: string
  disableDefaultHeader?: boolean
  disableGlobalDismiss?: boolean
  enableHardwareBack?: boolean
  hardwareBackPriority?: number
  animated?: boolean
}

/** A pane that rises over the whole screen. */
export const UIDialogPane = (_: UIDialogPaneProps) => null

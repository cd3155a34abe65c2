import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import { UIDialog, type UIDialogProps } from '../dialogs/UIDialog'
import styles from './UIDialogPane.module.css'
import { UIPane } from './UIPane'

export interface UIDialogPaneProps
  extends Omit<UIDialogProps, 'type' | 'isFullScreen' | 'backdropDismiss' | 'contentClassName'> {
  headerText?: string
  /** Shown instead of the back button. */
  renderHeaderStart?: () => ReactNode
  renderHeaderEnd?: () => ReactNode
  /** Keeps clear of the phone's status bar. The header does so anyway, unless this is false. */
  respectSafeArea?: boolean
  scrollable?: boolean
  paneContentClassName?: string
  className?: string
  /** For content that brings its own header. */
  disableDefaultHeader?: boolean
}

/** A pane that rises over the whole screen. */
export function UIDialogPane({
  headerText,
  renderHeaderStart,
  renderHeaderEnd,
  respectSafeArea,
  scrollable = false,
  paneContentClassName,
  className,
  disableDefaultHeader,
  children,
  ...dialogProps
}: UIDialogPaneProps) {
  const { close } = dialogProps
  const hasHeader = !disableDefaultHeader && (close !== undefined || headerText !== undefined)
  return (
    <UIDialog
      {...dialogProps}
      type="custom"
      isFullScreen
      backdropDismiss={false}
      contentClassName={classNames(styles.pane, respectSafeArea && !hasHeader && styles.safe, className)}
    >
      {hasHeader ? (
        <UIPane
          title={headerText}
          onClickBack={renderHeaderStart ? undefined : close}
          renderHeaderStart={renderHeaderStart}
          renderHeaderEnd={renderHeaderEnd}
          headerFlat={!headerText}
          respectSafeArea={respectSafeArea}
          scrollable={scrollable}
          contentClassName={paneContentClassName}
        >
          {children}
        </UIPane>
      ) : (
        children
      )}
    </UIDialog>
  )
}

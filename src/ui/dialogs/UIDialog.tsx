import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { classNames } from '../classNames'
import { GlobalDismissListener } from '../layers/GlobalDismissListener'
import { useIsLayerOpen } from '../layers/IsLayerOpenContext'
import { HiddenCloseButton } from './HiddenCloseButton'
import styles from './UIDialog.module.css'
import { UIModal, type UIModalProps } from './UIModal'

/**
 * Where the dialog is placed and how it looks. A custom one is at the bottom edge and styled by `contentClassName`;
 * without that, it fills the screen.
 */
export type UIDialogType = 'floating' | 'floating-center' | 'drawer' | 'custom'

type ShellProps = Omit<
  UIModalProps,
  'isAnimated' | 'modalRootClassName' | 'modalContentClassName' | 'onEscape'
>

export interface UIDialogProps extends ShellProps {
  type?: UIDialogType
  animated?: boolean
  /** Back presses call `close`. */
  enableHardwareBack?: boolean
  hardwareBackPriority?: number
  /** Set for a dialog that belongs to the page's address: the browser's back button then leaves both at once. */
  followsAddress?: boolean
  /** Keeps the dialog open when the app closes all dialogs to open another page by itself. */
  disableGlobalDismiss?: boolean
  rootClassName?: string
  contentClassName?: string
}

/**
 * A dialog that its owner opens and closes through `isOpen`. Taps outside it, back presses and the dismissal of all
 * dialogs call `close`. Its heading is a `DialogTitle`.
 */
export function UIDialog({
  type = 'floating',
  animated = true,
  backdropDismiss = true,
  enableHardwareBack = true,
  hardwareBackPriority = HARDWARE_BACK_PRIORITIES.dialogs,
  followsAddress,
  disableGlobalDismiss = false,
  rootClassName,
  contentClassName,
  children,
  ...modalProps
}: UIDialogProps) {
  const { close } = modalProps
  const isOpen = useIsLayerOpen() && modalProps.isOpen
  const closesOnBack = enableHardwareBack && close !== undefined
  return (
    <>
      <GlobalDismissListener
        isActive={isOpen && !disableGlobalDismiss}
        onGlobalDismissEvent={() => close?.()}
      />
      <UIModal
        {...modalProps}
        isOpen={isOpen}
        backdropDismiss={backdropDismiss}
        isAnimated={animated}
        modalRootClassName={rootClassName}
        modalContentClassName={classNames(styles[type], contentClassName)}
        onEscape={closesOnBack ? simulateIonBackEvent : undefined}
      >
        {closesOnBack && (
          <HardwareBackRegistrar
            isActive={isOpen}
            priority={hardwareBackPriority}
            onHardwareBack={() => close()}
            followsAddress={followsAddress}
          />
        )}
        {type === 'drawer' && backdropDismiss && close && <HiddenCloseButton close={close} />}
        {children}
      </UIModal>
    </>
  )
}

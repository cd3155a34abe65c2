import { type PropsWithChildren, useMemo, useState } from 'react'
import { AppUpdateContext } from '@/core/device/AppUpdateContext'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'

const AppUpdateDialogs = lazyPart(() => import('./AppUpdateDialogs'))

/** Lets people update the phone app by hand. */
export function AppUpdateProvider({ children }: PropsWithChildren) {
  /** The download goes on after the dialog has closed, and the next dialog shows it. */
  const [isDownloading, setIsDownloading] = useState(false)
  const { open, close, dialog } = useDialog((_, { isOpen }) => (
    <AppUpdateDialogs
      isOpen={isOpen}
      close={close}
      isDownloading={isDownloading}
      setIsDownloading={setIsDownloading}
    />
  ))
  const appUpdate = useMemo(() => ({ showAppUpdateDialog: () => open() }), [open])
  return (
    <AppUpdateContext value={appUpdate}>
      {children}
      {dialog}
    </AppUpdateContext>
  )
}

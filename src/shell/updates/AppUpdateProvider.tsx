import { type PropsWithChildren, useMemo, useState } from 'react'
import { AppUpdateContext } from '@/core/device/AppUpdateContext'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'

const AppUpdateDialogs = lazyPart(() => import('./AppUpdateDialogs'))

/** Lets people update the phone app by hand. */
export function AppUpdateProvider({ children }: PropsWithChildren) {
  /** Null until it is first opened. From then on a download may go on behind the closed dialog. */
  const [isOpen, setIsOpen] = useState<boolean | null>(null)
  const appUpdate = useMemo(() => ({ showAppUpdateDialog: () => setIsOpen(true) }), [])
  return (
    <AppUpdateContext value={appUpdate}>
      {children}
      {isOpen !== null && (
        <DialogErrorBoundary forget={() => setIsOpen(null)}>
          <AppUpdateDialogs isOpen={isOpen} close={() => setIsOpen(false)} />
        </DialogErrorBoundary>
      )}
    </AppUpdateContext>
  )
}

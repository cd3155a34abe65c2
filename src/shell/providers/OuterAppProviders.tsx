import type { PropsWithChildren } from 'react'
import { KeyboardProvider } from '@/core/device/KeyboardProvider'
import { RouteHistoryProvider } from '@/core/navigation/history/RouteHistoryProvider'
import { ExitInvalidationProvider } from '@/core/navigation/tab-bar/ExitInvalidationProvider'
import { GetQuillmarDialogProvider } from '@/ui/get-quillmar/GetQuillmarDialogProvider'
import { InterruptControlProvider } from '@/ui/layers/InterruptControlProvider'
import { ExternalLinkConfirmationProvider } from '@/ui/links/ExternalLinkConfirmationProvider'
import { OpenFromOutsideProvider } from '@/ui/links/OpenFromOutsideProvider'
import { ToastProvider } from '@/ui/toasts/ToastProvider'

/** The services for every screen, also before anybody is signed in. Each can use those above it. */
export const OuterAppProviders = ({ children }: PropsWithChildren) => (
  <InterruptControlProvider>
    <ExitInvalidationProvider>
      <RouteHistoryProvider>
        <ToastProvider>
          <ExternalLinkConfirmationProvider>
            <GetQuillmarDialogProvider>
              <KeyboardProvider>
                <OpenFromOutsideProvider>{children}</OpenFromOutsideProvider>
              </KeyboardProvider>
            </GetQuillmarDialogProvider>
          </ExternalLinkConfirmationProvider>
        </ToastProvider>
      </RouteHistoryProvider>
    </ExitInvalidationProvider>
  </InterruptControlProvider>
)

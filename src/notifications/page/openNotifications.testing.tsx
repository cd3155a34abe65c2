import { MemoryRouter } from 'react-router'
import { vi } from 'vitest'
import { AccountViolationsProvider } from '@/accounts/moderation/AccountViolationsProvider'
import { ContentViolationInfoProvider } from '@/accounts/removed-content/ContentViolationInfoProvider'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { InterruptControlProvider } from '@/ui/layers/InterruptControlProvider'
import { ToastContext, useToast } from '@/ui/toasts/ToastContext'
import { createNotification } from '../../../backend/notifications/addNotification'
import { Address } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { NotificationsPage } from './NotificationsPage'
// Loaded beforehand, since this takes long on a busy machine.
import './NotificationsPageMainContent'

const App = (toasts: { showErrorToast: () => void }) => (
  <ToastContext value={{ ...useToast(), ...toasts }}>
    <MemoryRouter initialEntries={['/notifications']}>
      <Address />
      <ConnectedToGateway>
        <AnalyticsProvider contextArgs={{}}>
          <AccountViolationsProvider>
            <ContentViolationInfoProvider>
              <InterruptControlProvider>
                <NotificationsPage />
              </InterruptControlProvider>
            </ContentViolationInfoProvider>
          </AccountViolationsProvider>
        </AnalyticsProvider>
      </ConnectedToGateway>
    </MemoryRouter>
  </ToastContext>
)

/** Opens Ada's notifications, with an `Address` that shows where a row has led. */
export function openNotifications(backend = startBackend()) {
  const showErrorToast = vi.fn()
  return { ...renderWithBackend(<App showErrorToast={showErrorToast} />, backend), showErrorToast }
}

/** The same with a single notification, caused by Bruno. */
export function openNotification(type: string, metadata: unknown, backend = startBackend()) {
  backend.data.notifications.get('ada').received = [
    createNotification(type, 'bruno', metadata as Record<string, unknown>),
  ]
  return openNotifications(backend)
}

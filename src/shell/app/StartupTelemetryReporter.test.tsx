import { waitFor } from '@testing-library/react'
import { afterAll, expect, it, vi } from 'vitest'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { StartupTelemetryReporter } from './StartupTelemetryReporter'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

it.each([
  ['granted', true],
  ['prompt', false],
] as const)('reports a permission that is %s, once the phone has answered', async (permission, isEnabled) => {
  phone.arrange({ permissions: { backgroundLocation: permission } })
  phone.answer('QuillmarBackgroundLocation.checkPermissions', { after: 50 })
  const { backend } = renderWithBackend(
    <IsLoggedInContext value={true}>
      <AnalyticsProvider contextArgs={{}}>
        <StartupTelemetryReporter />
      </AnalyticsProvider>
    </IsLoggedInContext>,
  )
  await waitFor(() => expect(backend.data.analytics).toHaveLength(1))
  expect(backend.data.analytics[0]).toMatchObject({
    actionType: 'StartupTelemetry',
    payload: { backgroundLocationEnabled: isEnabled },
  })
})

import { fireEvent, screen, waitFor } from '@testing-library/react'
import { afterAll, expect, it, vi } from 'vitest'
import { AppPermissionProvider } from '@/core/device/AppPermissionProvider'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { CameraTriggerBtn } from './CameraTriggerBtn'

const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import(
    '../../../../../backend/simulated/phone/installSimulatedPhone'
  )
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

it('people who have denied the camera learn why they can’t take a video, and others just cancel', async () => {
  renderWithBackend(
    <AppPermissionProvider>
      <CameraTriggerBtn />
    </AppPermissionProvider>,
  )
  phone.calls.length = 0
  for (const [camera, calls] of [
    ['granted', ['Camera.checkPermissions']],
    ['denied', ['Camera.checkPermissions', 'Camera.checkPermissions', 'Dialog.alert']],
  ] as const) {
    phone.arrange({ permissions: { camera } })
    fireEvent.click(screen.getByRole('button', { name: 'Add video as GIF' }))
    fireEvent(screen.getByLabelText('Add video as GIF', { selector: 'input' }), new Event('cancel'))
    await waitFor(() => expect(phone.calls.map(({ method }) => method)).toEqual(calls))
  }
})

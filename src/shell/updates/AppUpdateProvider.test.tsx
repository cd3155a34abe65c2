import { act, screen, waitFor } from '@testing-library/react'
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { useAppUpdate } from '@/core/device/AppUpdateContext'
import { VersionInfoContext } from '@/core/device/VersionInfoContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { AppUpdateProvider } from './AppUpdateProvider'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const showFeedbackToast = vi.fn()
const reload = vi.fn()

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(window.location, 'reload').mockImplementation(reload)
  showFeedbackToast.mockClear()
  phone.arrange({ bundles: [], answers: { 'CapacitorUpdater.download': undefined } })
})

const Entry = () => (
  <button type="button" onClick={useAppUpdate().showAppUpdateDialog}>
    Update App
  </button>
)

async function open(backend = startBackend(), appVersion = '2.0.0') {
  const { user } = renderWithBackend(
    <VersionInfoContext value={{ appVersion, isLoaded: true }}>
      <ToastContext value={{ showFeedbackToast } as never}>
        <AppUpdateProvider>
          <Entry />
        </AppUpdateProvider>
      </ToastContext>
    </VersionInfoContext>,
    backend,
  )
  // An open dialog makes the page inert. Clicks in tests ignore that.
  const press = (name: string) => user.click(screen.getByRole('button', { name, hidden: true }))
  const showDialog = () => press('Update App')
  await showDialog()
  return { backend, press, showDialog }
}

const findDialog = (name: string) => screen.findByRole('dialog', { name })
const expectNoDialog = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('says that the app is up to date', async () => {
  const { press } = await open()
  const dialog = await findDialog('Your app is up to date')
  expect(dialog.textContent).toContain('Play Store')
  await press('OK')
  await expectNoDialog()
})

it('says that the check has failed, and checks again when it is reopened', async () => {
  const backend = startBackend()
  backend.control.answer('checkForUpdates_Query', { status: 500 })
  const { press, showDialog } = await open(backend)
  await findDialog('Sorry, something went wrong. Please try again.')
  await press('Close')
  await expectNoDialog()
  await showDialog()
  await findDialog('Your app is up to date')
})

it('ignores an answer from before the dialog was closed and reopened', async () => {
  const backend = startBackend()
  const releaseFirst = backend.control.hold('checkForUpdates_Query')
  const releaseSecond = backend.control.hold('checkForUpdates_Query')
  const { press, showDialog } = await open(backend)
  await findDialog('Checking for updates…')
  await press('Cancel')
  await expectNoDialog()
  await showDialog()
  await findDialog('Checking for updates…')

  await act(async () => releaseFirst())
  await new Promise((passed) => setTimeout(passed, 50))
  await findDialog('Checking for updates…')
  backend.control.offerUpdate('2099.1.0')
  releaseSecond()
  await findDialog('An update is available')
})

it('downloads after the dialog has closed, and restarts when the person agrees', async () => {
  const backend = startBackend()
  backend.control.offerUpdate('2099.1.0')
  phone.answer('CapacitorUpdater.download', { after: 1200 })
  const { press, showDialog } = await open(backend)
  await findDialog('An update is available')
  await press('OK')
  await findDialog('Downloading update…')
  await expectNoDialog()
  expect(showFeedbackToast).toHaveBeenCalledExactlyOnceWith('An update is being downloaded')
  await showDialog()
  await findDialog('Downloading update…')

  await findDialog('An update is ready')
  phone.answer('CapacitorUpdater.set', { error: 'No room' })
  await press('OK')
  expect((await screen.findByRole('alert')).textContent).toContain('try again')
  expect(reload).not.toHaveBeenCalled()
  phone.answer('CapacitorUpdater.set')
  await press('OK')
  await waitFor(() => expect(reload).toHaveBeenCalledOnce())
  expect(phone.state.currentBundle).toBe(phone.state.bundles[0]!.id)
})

it('downloads nothing on a phone that can’t tell its version', async () => {
  const backend = startBackend()
  backend.control.offerUpdate('2099.1.0')
  const { press } = await open(backend, '')
  await findDialog('An update is available')
  await press('OK')
  await expectNoDialog()
  expect(backend.control.getReceived('checkForUpdates_Query')).toHaveLength(1)
})

import { screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { type EventRenderer, EventRendererContext } from '../../actions/EventRendererContext'
// Loaded here, since that takes much of the first test's time on a busy machine.
import './EventHostCheckInQRCodeView'
import { HostScannerPane } from './HostScannerPane'

const openScanner = (close = () => {}) =>
  renderWithBackend(
    <EventRendererContext value={{ event: { id: 'raid-evening' } } as EventRenderer}>
      <HostScannerPane isOpen close={close} onDidDismiss={() => {}} />
    </EventRendererContext>,
  )

const setCamera = (getUserMedia: () => Promise<unknown>) =>
  Object.assign(navigator, { mediaDevices: { getUserMedia } })

afterEach(() => {
  Reflect.deleteProperty(navigator, 'mediaDevices')
})

const fail = (name: string) => () => Promise.reject(new DOMException('No', name))

it.each([
  ['is refused', fail('NotAllowedError'), /^Allow camera access/],
  ['is in use', fail('NotReadableError'), /^Another app/],
  ['is missing', fail('NotFoundError'), /^We couldn't find a camera/],
  ['is unknown to the browser', undefined, /^We couldn't find a camera/],
])('says so when the camera %s, and closes', async (_, getUserMedia, explanation) => {
  if (getUserMedia) setCamera(getUserMedia)
  const close = vi.fn()
  const { user } = openScanner(close)
  await screen.findByText(explanation)
  await user.click(screen.getByRole('button', { name: 'Close' }))
  expect(close).toHaveBeenCalledTimes(1)
})

it('stops a camera that starts after the pane has closed', async () => {
  let start = (_camera: unknown) => {}
  const getUserMedia = vi.fn(
    () =>
      new Promise((resolve) => {
        start = resolve
      }),
  )
  setCamera(getUserMedia)
  const { unmount } = openScanner()
  await waitFor(() => expect(getUserMedia).toHaveBeenCalledWith({ video: { facingMode: 'environment' } }))
  unmount()
  const stop = vi.fn()
  start({ getTracks: () => [{ stop }] })
  await waitFor(() => expect(stop).toHaveBeenCalledTimes(1))
})

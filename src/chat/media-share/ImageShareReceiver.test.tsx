import { act, render, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterAll, expect, it, vi } from 'vitest'
import { getSharedImage } from '@/core/device/sharedImage'
import { preventReload } from '@/core/loading/preventReload'
import { useRouter } from '@/core/navigation/useRouter'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { OpenFromOutsideProvider } from '@/ui/links/OpenFromOutsideProvider'
import ImageShareReceiver from './ImageShareReceiver'

// Runs before the imports above, whose modules check the platform when they load.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const Address = () => useRouter().location.pathname

const app = (isLoggedIn: boolean) => (
  <MemoryRouter initialEntries={['/clubs']}>
    <IsLoggedInContext value={isLoggedIn}>
      <OpenFromOutsideProvider>
        <ImageShareReceiver />
        <Address />
      </OpenFromOutsideProvider>
    </IsLoggedInContext>
  </MemoryRouter>
)

const share = (dataUri: string) => act(async () => phone.emit('ImageShare.onImageShareReceived', { dataUri }))

it('a shared picture waits until somebody signs in, and is dropped when they log out', async () => {
  const { rerender } = render(app(false))
  await waitFor(() => expect(phone.listeners).toHaveLength(2))
  await share('data:,early')
  expect(screen.getByText('/clubs')).toBeTruthy()
  rerender(app(true))
  expect(screen.getByText('/experience/media-share')).toBeTruthy()
  expect(getSharedImage()).toBe('data:,early')

  await share('data:,mine')
  expect(getSharedImage()).toBe('data:,mine')

  rerender(app(false))
  expect(getSharedImage()).toBe('')
  rerender(app(true))
  expect(phone.listeners).toHaveLength(2)
})

it('a photo that was being taken when the phone closed the app can still be sent', async () => {
  const answer = { pluginId: 'Camera', methodName: 'getPhoto' }
  phone.emit('App.appRestoredResult', { ...answer, success: true, data: { dataUrl: 'data:,taken' } })
  render(app(true))
  await screen.findByText('/experience/media-share')
  expect(getSharedImage()).toBe('data:,taken')
})

it('a shared picture takes nobody away from what they have not saved without a question', async () => {
  const allowReload = preventReload()
  render(app(true))
  await waitFor(() => expect(phone.listeners).toHaveLength(2))
  await share('data:,mine')
  await screen.findByRole('dialog')
  expect(screen.getByText('/clubs')).toBeTruthy()
  allowReload()
})

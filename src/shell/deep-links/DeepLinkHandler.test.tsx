import { waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { ToastContext, type Toasts, useToast } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import DeepLinkHandler from './DeepLinkHandler'
import { linksInProgress } from './linksInProgress'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})

const openLink = vi.fn()
const onDeepLink = vi.fn()
const showFeedbackToast = vi.fn<Toasts['showFeedbackToast']>()

const App = ({ openLink }: { openLink: (route: string) => void }) => (
  <ToastContext value={{ ...useToast(), showFeedbackToast }}>
    <AnalyticsProvider contextArgs={{}}>
      <DeepLinkHandler openLink={openLink} onDeepLink={onDeepLink} />
    </AnalyticsProvider>
  </ToastContext>
)

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  phone.calls.length = 0
  phone.arrange({ preferences: { sessionToken: '' } })
})

const start = async (element = <App openLink={openLink} />) => {
  const app = renderWithBackend(element)
  await waitFor(() => expect(phone.calls.map(({ method }) => method)).toContain('AppsFlyerPlugin.initSDK'))
  return app
}
const address = (path: string) => ({ url: window.location.origin + path })
const follow = (words: string) =>
  phone.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink: { deep_link_sub1: btoa(words) } })

it('opens the form for a player’s photo only when they have chosen their account', async () => {
  await start()
  let choose = () => {}
  onDeepLink.mockReturnValueOnce(
    new Promise<void>((resolve) => {
      choose = resolve
    }),
  )
  follow('r=map&cp=1&p=boat&g=MRL')
  const form = expect.stringMatching(/^\/map\?action=showCreatePost/)
  await waitFor(() => expect(onDeepLink).toHaveBeenCalledExactlyOnceWith('MRL', form))
  expect(openLink).not.toHaveBeenCalled()
  expect(linksInProgress.size, 'otherwise, an update could restart the app without the photo').toBe(1)
  choose()
  await waitFor(() => expect(openLink).toHaveBeenCalledExactlyOnceWith(form))
})

it('opens what a link from the attribution service leads to, and reports its game', async () => {
  await start()
  follow('r=clubs&c=5&i=true&g=MRL')
  await waitFor(() => expect(openLink).toHaveBeenCalledExactlyOnceWith('/clubs?hasInvite=true&clubId=5'))
  expect(onDeepLink).toHaveBeenCalledExactlyOnceWith('MRL')
  expect(entryPointTracker.getLatestEntryPoint()).toBe('deeplink')

  follow('r=feed')
  await waitFor(() => expect(onDeepLink).toHaveBeenLastCalledWith(''))
  phone.emit('AppsFlyerPlugin.udl_callback', { status: 'NOT_FOUND' })
  expect(onDeepLink).toHaveBeenCalledTimes(2)
  expect(openLink).toHaveBeenCalledOnce()
})

it.each([
  ['App.appUrlOpen', '/e/harbour-walk', /^\/map\?lat=51\.\d+&lng=-0\.\d+&mapObjId=made-harbour-walk&action=/],
  ['Nfc.onNfcNdefDiscovered', '/picnic', /^\/map\?.*mapObjId=made-sunday-picnic/],
  ['App.appUrlOpen', '/e/night-owls-council', /^\/clubs\/night-owls\/feed\?eventId=night-owls-council$/],
] as const)('opens the meetup for %s with %s', async (event, path, route) => {
  const { backend } = await start()
  phone.arrange({ preferences: backend.control.openSession('ada', 'phone') })
  phone.emit(event, address(path))
  await waitFor(() => expect(openLink).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(route)))
})

it('uses the props of the latest render for an answer that comes late, at the second try', async () => {
  const { backend, rerender } = await start()
  backend.control.answer('DeepLinkHandler_EventShortlink_Query', { status: 503 })
  backend.control.answer('DeepLinkHandler_EventShortlink_Query', { after: 50 })
  phone.emit('App.appUrlOpen', address('/e/raid-evening'))
  const openLater = vi.fn()
  rerender(<App openLink={openLater} />)
  await waitFor(() => expect(openLater).toHaveBeenCalledOnce())
  expect(openLink).not.toHaveBeenCalled()
})

it('opens a link after the next sign-in if the session turns out to be over', async () => {
  const renderApp = (isLoggedIn: boolean) => (
    <IsLoggedInContext value={isLoggedIn}>
      <App openLink={openLink} />
    </IsLoggedInContext>
  )
  const { backend, rerender } = await start(renderApp(true))
  backend.control.answer('DeepLinkHandler_EventShortlink_Query', { status: 401 })
  phone.emit('App.appUrlOpen', address('/e/harbour-walk'))
  await waitFor(() => expect(linksInProgress.size).toBe(0))
  expect(backend.control.getReceived('DeepLinkHandler_EventShortlink_Query')).toHaveLength(1)
  rerender(renderApp(false))
  expect(openLink).not.toHaveBeenCalled()
  rerender(renderApp(true))
  await waitFor(() => expect(openLink).toHaveBeenCalledOnce())
  expect(showFeedbackToast).not.toHaveBeenCalled()
})

it('says if there is no such meetup, and nothing about links that are not ours', async () => {
  await start()
  // The last one is private, and nobody is signed in.
  for (const path of ['/e/nothing', '/nothing', '/e/night-owls-council']) {
    phone.emit('App.appUrlOpen', address(path))
    await waitFor(() =>
      expect(showFeedbackToast).toHaveBeenLastCalledWith('This meetup does not exist', 'none', true),
    )
    showFeedbackToast.mockClear()
  }
  for (const url of ['https://elsewhere.example/e/picnic', address('/').url, 'nonsense']) {
    phone.emit('App.appUrlOpen', { url })
  }
  expect(openLink).not.toHaveBeenCalled()
  expect(showFeedbackToast).not.toHaveBeenCalled()
})

it('listens as long as it is mounted', async () => {
  const { unmount } = await start()
  expect(phone.listeners).toEqual([
    'App.appUrlOpen',
    'Nfc.onNfcNdefDiscovered',
    'AppsFlyerPlugin.udl_callback',
  ])
  unmount()
  await waitFor(() => expect(phone.listeners).toEqual([]))
})

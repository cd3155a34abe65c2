import { act, screen, waitFor } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { type Auth, useAuthProvider } from '@/accounts/session/AuthContext'
import { AuthProvider } from '@/accounts/session/AuthProvider'
import { NO_STEPS } from '@/accounts/setup/accountSetup'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { delay } from '@/core/time/timeout'
import { OpenFromOutsideProvider } from '@/ui/links/OpenFromOutsideProvider'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { AtLinkedPage } from './AtLinkedPage'
import { useBoot } from './useBoot'

let auth: Auth
let boot: ReturnType<typeof useBoot>

const SignedInApp = () => `app ${useUrlAction().pendingAction?.actionName}`

function App() {
  auth = useAuthProvider()
  boot = useBoot()
  if (boot.isMasterKillSwitchActive) return 'Switched off'
  if (!auth.isLoggedIn) return 'Landing page'
  if (boot.authenticatedViewMode !== 'app') return boot.authenticatedViewMode
  return (
    <AtLinkedPage>
      <UrlActionProvider>
        <SignedInApp />
      </UrlActionProvider>
    </AtLinkedPage>
  )
}

async function start(backend = startBackend()) {
  renderWithBackend(
    <BrowserRouter useTransitions={false}>
      <AuthProvider>
        <OpenFromOutsideProvider>
          <App />
        </OpenFromOutsideProvider>
      </AuthProvider>
    </BrowserRouter>,
    backend,
  )
  await waitFor(() => expect(boot.isInitializing).toBe(false))
  return backend
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

const getAddress = () => window.location.pathname + window.location.search

/** Starts signed out. The returned function signs somebody in. */
async function startSignedOut(path = '/') {
  window.history.replaceState(null, '', path)
  const backend = startBackend()
  backend.control.changePerson('cleo', { isSuperAdmin: true })
  localStorage.clear()
  await start(backend)
  return (person: string) => {
    signIn(backend, person)
    return act(() => boot.finishAuthAndProceedToAppAfterLogin())
  }
}

// This test comes first, because later ones leave a real clock running on which the app waits for the backend.
it('lets people in as soon as requests get through, if none did when they opened the app', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const backend = startBackend()
  const { fetch } = globalThis
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  await start(backend)
  await act(() => vi.advanceTimersByTimeAsync(20_000))
  expect(screen.getByText('Landing page')).toBeTruthy()
  vi.stubGlobal('fetch', fetch)
  await act(() => vi.advanceTimersByTimeAsync(20_000))
  await waitFor(() => expect(boot.authenticatedViewMode).toBe('app'))
})

it('keeps what an address asks for until the visitor has signed in and finished the set-up', async () => {
  const admit = await startSignedOut('/?action=viewUser')
  expect(screen.getByText('Landing page')).toBeTruthy()
  await admit('cleo')
  // Until the set-up is done, the address keeps the action, so that a reload does not lose it.
  expect([boot.authenticatedViewMode, getAddress()]).toEqual(['setup', '/?action=viewUser'])
  await act(() => boot.finishSetupFlow())
  expect(screen.getByText('app viewUser')).toBeTruthy()
  expect(getAddress()).toBe('/')
})

it('opens the page of a link after a short set-up, once', async () => {
  const admit = await startSignedOut()
  act(() => boot.openLink('/clubs?clubId=5'))
  await admit('cleo')
  expect(boot.setupStepsNeeded).toEqual({ ...NO_STEPS, orvendaId: true })
  // Somebody who leaves the set-up gets it again, and the link is still waiting.
  act(() => boot.closeAndReset())
  expect(boot.isSignedOut, 'nobody has signed them out').toBe(false)
  await admit('cleo')
  expect(getAddress()).toBe('/')
  await act(() => boot.finishSetupFlow())
  expect(getAddress()).toBe('/clubs?clubId=5')

  act(() => boot.openLink('/messages'))
  expect(getAddress()).toBe('/messages')
  await act(() => boot.proceedToNextSequenceInApp())
  expect(getAddress()).toBe('/messages')
})

it('does not open a link that was waiting for one person for the next', async () => {
  const admit = await startSignedOut()
  act(() => boot.openLink('/clubs?clubId=5'))
  await admit('cleo')
  await act(() => auth.logoutGracefully())
  expect(boot.isSignedOut).toBe(true)
  await admit('ada')
  expect([boot.authenticatedViewMode, getAddress()]).toEqual(['app', '/'])
})

it.each([
  ['ada', '/messages/channel/ada-bruno'],
  ['mila', '/'],
])('after the backend has ended Ada’s session, %s starts at %s', async (next, address) => {
  const admit = await startSignedOut('/messages/channel/ada-bruno')
  await admit('ada')
  await act(() => auth.logoutGracefully())
  await admit(next)
  expect(getAddress()).toBe(address)
})

it.each([
  ['a check that admits them', () => boot.proceedToNextSequenceInApp()],
  ['their kill switch', () => boot.longPollChangesInMasterKillSwitch()],
])('applies nothing that comes after a person has left to the next one: %s', async (_, begin) => {
  const backend = await start()
  backend.control.changePerson('ada', { featureFlags: ['master_kill_switch_active'] })
  backend.control.answer('checkSession_Query', { after: 50 })
  const outcome = begin().catch(() => {})
  await act(() => auth.logoutGracefully())
  await act(() => outcome)
  expect(screen.getByText('Landing page')).toBeTruthy()
})

it('lets people in when the network returns, if they opened the app without one', async () => {
  const backend = startBackend()
  const goOnline = goOffline()
  await start(backend)
  expect(screen.getByText('Landing page')).toBeTruthy()
  await waitFor(() => expect(boot.isAwaitingNetwork).toBe(true))
  goOnline()
  await waitFor(() => expect(boot.authenticatedViewMode).toBe('app'))
})

it('lets people in when the network returns, if they lost it right after their sign-in', async () => {
  const backend = startBackend()
  localStorage.clear()
  await start(backend)
  const goOnline = goOffline()
  signIn(backend, 'ada')
  await act(() => boot.finishAuthAndProceedToAppAfterLogin().catch(() => {}))
  goOnline()
  await waitFor(() => expect(boot.authenticatedViewMode).toBe('app'))
})

it('does not take somebody who signs in for the previous person, whom the app is still asking about', async () => {
  const backend = startBackend()
  backend.control.changePerson('cleo', { isSuperAdmin: true })
  const goOnline = goOffline()
  await start(backend)
  await waitFor(() => expect(boot.isAwaitingNetwork).toBe(true))
  const release = backend.control.hold('checkSession_Query')
  goOnline()
  await waitFor(() => expect(backend.control.getReceived('checkSession_Query')).toHaveLength(1))
  signIn(backend, 'cleo')
  const entry = boot.finishAuthAndProceedToAppAfterLogin()
  await act(() => delay(50))
  release()
  await act(() => entry)
  expect(boot.authenticatedViewMode).toBe('setup')
  // Otherwise, the landing page would say after a logout that the app can't be reached.
  expect(boot.isAwaitingNetwork).toBe(false)
})

it('takes somebody who signs in twice for the later account, whichever answer comes first', async () => {
  await startSignedOut()
  const backend = startBackend()
  backend.control.changePerson('cleo', { isSuperAdmin: true })
  const answer = backend.control.hold('checkSession_Query', { isDone: true })
  const first = boot.finishAuthAndProceedToAppAfterLogin().catch(() => {})
  await waitFor(() => expect(backend.control.getReceived('checkSession_Query')).toHaveLength(1))
  signIn(backend, 'cleo')
  const second = boot.finishAuthAndProceedToAppAfterLogin()
  await act(() => delay(50))
  answer()
  await act(() => Promise.all([first, second]))
  expect(boot.authenticatedViewMode).toBe('setup')
})

it('goes by the last answer if somebody signs in again while the app is still asking about them', async () => {
  const backend = startBackend()
  const goOnline = goOffline()
  await start(backend)
  const answerEarlier = backend.control.hold('checkSession_Query', { times: 2 })
  const answerLast = backend.control.hold('checkSession_Query')
  const expectChecks = (count: number) =>
    waitFor(() => expect(backend.control.getReceived('checkSession_Query')).toHaveLength(count))
  goOnline()
  await expectChecks(1)
  const first = boot.finishAuthAndProceedToAppAfterLogin()
  await expectChecks(2)
  const last = boot.finishAuthAndProceedToAppAfterLogin()
  await expectChecks(3)
  answerEarlier()
  // If this rejected, they would be told that something went wrong.
  await act(() => first)
  expect(boot.isAwaitingNetwork, 'otherwise, their phone would stop sharing where they are').toBe(true)
  answerLast()
  await act(() => last)
  expect(boot.authenticatedViewMode).toBe('app')
})

it('keeps the landing page for somebody who has accepted new terms until the backend answers', async () => {
  const backend = await start()
  const answer = backend.control.hold('checkSession_Query')
  const shown = boot
  const entry = boot.finishAuthAndProceedToAppAfterLogin()
  await act(() => delay(50))
  // If it rendered again, the page would find the terms accepted and give way to the app, even without an answer.
  expect(boot).toBe(shown)
  answer()
  await act(() => entry)
})

it.each([{ status: 503 }, { errors: [{ message: 'deadlock' }] }])(
  'keeps nobody out for a single failure of the backend: %o',
  async (stumble) => {
    const backend = startBackend()
    backend.control.answer('checkSession_Query', stumble)
    await start(backend)
    expect(boot.authenticatedViewMode).toBe('app')
  },
)

import { act, screen, waitFor } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { type Auth, useAuthProvider } from '@/accounts/session/AuthContext'
import { AuthProvider } from '@/accounts/session/AuthProvider'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { useBoot } from './useBoot'

let auth: Auth
let boot: ReturnType<typeof useBoot>
let urlAction: string | undefined

function App() {
  auth = useAuthProvider()
  boot = useBoot()
  urlAction = useUrlAction().pendingAction?.actionName
  if (boot.isMasterKillSwitchActive) return 'Switched off'
  return auth.isLoggedIn ? boot.authenticatedViewMode : 'Landing page'
}

async function start(backend = startBackend()) {
  renderWithBackend(
    <BrowserRouter>
      <UrlActionProvider>
        <AuthProvider>
          <App />
        </AuthProvider>
      </UrlActionProvider>
    </BrowserRouter>,
    backend,
  )
  await waitFor(() => expect(boot.isInitializing).toBe(false))
  return backend
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

it('what a link asks for waits until its visitor has signed in', async () => {
  window.history.replaceState(null, '', '/?action=viewUser')
  const backend = startBackend()
  localStorage.clear()
  await start(backend)
  expect(screen.getByText('Landing page')).toBeTruthy()
  signIn(backend, 'ada')
  await act(() => boot.finishAuthAndProceedToAppAfterLogin())
  expect([auth.isLoggedIn, urlAction]).toEqual([true, 'viewUser'])
})

const logOut = () => auth.logoutGracefully()

it.each<[string, () => Promise<unknown>, () => unknown]>([
  ['a check that admits them', () => boot.proceedToNextSequenceInApp(), logOut],
  [
    'the same after they have only left the set-up',
    () => boot.proceedToNextSequenceInApp(),
    () => boot.closeAndReset(),
  ],
  ['the end of their set-up', () => boot.finishSetupFlow(), logOut],
  ['their kill switch', () => boot.longPollChangesInMasterKillSwitch(), logOut],
])('nothing that comes after a person has left concerns the next one: %s', async (_, begin, leave) => {
  const backend = await start()
  backend.control.changePerson('ada', { featureFlags: ['master_kill_switch_active'] })
  backend.control.answer('checkSession_Query', { after: 50 })
  const outcome = begin().catch(() => {})
  await act(async () => leave())
  await act(() => outcome)
  expect(screen.getByText('Landing page')).toBeTruthy()
  expect(boot.authenticatedViewMode).toBeUndefined()
})

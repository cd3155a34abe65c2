import { act, render, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useEffect } from 'react'
import { BrowserRouter } from 'react-router'
import type { Environment } from 'relay-runtime'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '../../../backend/simulated/phone/installSimulatedPhone'
import { signIn, startBackend } from '../../../testing/startBackend'
import type { Auth } from './AuthContext'
// Each test resets all modules. Importing them once up front makes the later imports fast.
import './AuthProvider'
import '../shared-login/SharedLoginAccountSwitchDialog'
import '../moderation/AccountViolationNotices'

beforeEach(() => {
  vi.resetModules()
  window.history.replaceState(null, '', '/clubs/7?tab=chat')
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
})

const KEYS = ['csrfToken', 'sessionToken', 'loginMethod', 'tokenSavedAt']

interface StartProps {
  /** The hook from the modules that this test has imported. */
  useAuth: () => Auth
  onDraw: (auth: Auth) => void
}

function Start({ useAuth, onDraw }: StartProps) {
  const auth = useAuth()
  onDraw(auth)
  const {
    isLoggedIn,
    listenFor401Responses,
    stopListeningFor401s,
    listenForNoToken,
    stopListeningForNoToken,
  } = auth
  useEffect(() => {
    if (!isLoggedIn) return
    listenFor401Responses()
    listenForNoToken()
    return () => {
      stopListeningFor401s()
      stopListeningForNoToken()
    }
  }, [isLoggedIn, listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken])
  return isLoggedIn ? 'Signed in' : 'Landing page'
}

/** Renders the app for Ada, whose session has just been found valid. */
async function openApp(backend = startBackend()) {
  const { GraphQLEnvironmentProvider } = await import('@/core/graphql/GraphQLEnvironmentProvider')
  const { AccountViolationsProvider } = await import('../moderation/AccountViolationsProvider')
  const { AuthProvider } = await import('./AuthProvider')
  const { useAuthProvider } = await import('./AuthContext')
  const { httpPost } = await import('@/core/http/httpClient')
  const { useRelayEnvironment } = await import('react-relay')
  const { DeleteChannelPresenceMutation } = await import('@/chat/core/presence/DeleteChannelPresenceMutation')

  let auth!: Auth
  let environment!: Environment
  const loadPage = vi.spyOn(window.location, 'replace').mockReturnValue()

  render(
    <BrowserRouter>
      <GraphQLEnvironmentProvider>
        <AccountViolationsProvider>
          <AuthProvider>
            <Start
              useAuth={() => {
                environment = useRelayEnvironment()
                return useAuthProvider()
              }}
              onDraw={(present) => {
                auth = present
              }}
            />
          </AuthProvider>
        </AccountViolationsProvider>
      </GraphQLEnvironmentProvider>
    </BrowserRouter>,
  )
  act(() => auth.setIsLoggedIn(true))
  return {
    backend,
    loadPage,
    user: userEvent.setup(),
    ada: backend.data.accounts.people[0]!,
    /** Returns the latest value of the context. */
    getAuth: () => auth,
    ask: () => httpPost('/graphql', { query: 'query Ask { me { id } }' }).catch(() => 'refused'),
    /** Tells the backend something in the name of whoever the page was opened for. */
    tell: () => DeleteChannelPresenceMutation.commit(environment).catch(() => 'refused'),
    asked: () => backend.control.received.map(({ name }) => name),
    tracked: () => backend.data.analytics.map(({ actionType, personId }) => [actionType, personId]),
  }
}

/** The app on a phone on which a game has left Bruno's login. */
const openPhone = async (arrangement: PhoneArrangement = {}, person = 'ada') => {
  const backend = startBackend()
  const { sessionToken } = backend.control.openSession(person, 'phone')
  const preferences = { sessionToken, loginMethod: 'shared_login' }
  const phone = installSimulatedPhone(window, 'ios', { sharedLogin: 'known', preferences, ...arrangement })
  return { phone, ...(await openApp(backend)) }
}

const readStored = () => KEYS.map((key) => localStorage.getItem(`CapacitorStorage.${key}`))
const readNotice = async () => (await screen.findByRole('dialog')).textContent
const isOver = () => screen.findByText('Landing page')

describe('the session ends in place', () => {
  it('when the backend no longer knows it', async () => {
    const { backend, ask, asked, loadPage } = await openApp()
    backend.data.accounts.sessions = []
    expect(await Promise.all([ask(), ask()])).toEqual(['refused', 'refused'])
    await isOver()
    expect(readStored()).toEqual(['', '', '', ''])
    expect(asked()).toEqual(['Ask', 'Ask'])
    expect(loadPage).not.toHaveBeenCalled()
  })

  it('when the person is suspended, and tells them why', async () => {
    const { ada, ask, asked } = await openApp()
    ada.suspension = { until: Date.now() + 2.5 * 86_400_000, reasons: ['SPAM'] }
    await Promise.all([ask(), ask()])
    await isOver()
    expect(await readNotice()).toMatch(/temporarily suspended.* for 2 days .*Spam/)
    expect(asked()).toEqual(['Ask', 'Ask', 'TrackClientActionMutation'])
  })

  it.each([
    ['banned', { isBanned: true, isSuspended: true }, /permanently banned/],
    ['suspended', { isSuspended: true, expirationMs: null, reasons: null }, /temporarily suspended/],
  ])('when they are %s without a reason', async (_, body, notice) => {
    const { backend, ask } = await openApp()
    backend.control.answer('Ask', { status: 403, body })
    await ask()
    await isOver()
    expect(await readNotice()).toMatch(notice)
  })

  it('when a request is refused with plain text only', async () => {
    const { backend, ask } = await openApp()
    backend.control.answer('Ask', { status: 403, body: 'Forbidden' })
    await ask()
    await isOver()
    expect(screen.queryByRole('dialog')).toBeNull()
  })

  it('when its token has been lost, without sending a request that has none', async () => {
    const { ask, asked } = await openApp()
    localStorage.clear()
    expect(await ask()).toBe('refused')
    await isOver()
    expect(asked()).toEqual([])
  })
})

it('the session goes on when a firewall has banned the network', async () => {
  const { backend, ask, asked } = await openApp()
  const body = '<!DOCTYPE html><p>The owner of this website has banned your IP address'
  backend.control.answer('Ask', { status: 403, body })
  expect(await ask()).toBe('refused')
  await delay(50)
  expect(screen.getByText('Signed in')).toBeTruthy()
  expect(asked()).toEqual(['Ask'])
})

it('a late refusal of the former session does not end the new one', async () => {
  const { backend, ask } = await openApp()
  const release = backend.control.hold('Ask', { status: 403, body: { isBanned: true } })
  const refusal = ask()
  await vi.waitFor(() => expect(backend.control.received).toHaveLength(1))
  signIn(backend, 'bruno')
  release()
  expect(await refusal).toBe('refused')
  expect(await ask()).toEqual({ data: { me: { id: 'bruno' } } })
  expect(screen.getByText('Signed in')).toBeTruthy()
})

describe('a logout', () => {
  it('forgets the person and reloads the app', async () => {
    const { getAuth, tracked, loadPage } = await openApp()
    const Helpshift = vi.fn()
    const helpshiftConfig = {
      userId: 'ada',
      userEmail: 'ada@quillmar.example',
      userName: 'ada',
      colour: 'blue',
    }
    vi.stubGlobal('Helpshift', Helpshift)
    vi.stubGlobal('helpshiftConfig', helpshiftConfig)

    void getAuth().logout()
    void getAuth().logoutGracefully()
    await vi.waitFor(() => expect(loadPage).toHaveBeenCalledExactlyOnceWith('/'))
    // The next page shows the logged-out screen. This one must not flash it first.
    expect(screen.getByText('Signed in')).toBeTruthy()
    expect(readStored()).toEqual(['', '', '', ''])
    expect(tracked()).toEqual([['Logout', 'ada']])
    expect(JSON.stringify(helpshiftConfig)).toBe('{"colour":"blue"}')
    expect(Helpshift).toHaveBeenCalledWith('updateHelpshiftConfig')
  })

  it('does not tell people a second time that they are banned', async () => {
    const { ada, getAuth, asked, loadPage } = await openApp()
    ada.ban = { reasons: ['SPAM'] }
    void getAuth().logout()
    await vi.waitFor(() => expect(loadPage).toHaveBeenCalledOnce())
    expect(asked()).toEqual(['TrackClientActionMutation'])
    expect(screen.queryByRole('dialog')).toBeNull()
  })

  it('waits for the backend for 2 s at most', async () => {
    const { backend, getAuth } = await openApp()
    backend.control.answer('TrackClientActionMutation', { never: true })
    vi.useFakeTimers()
    getAuth().logoutGracefully()
    await act(() => vi.advanceTimersByTimeAsync(1999))
    expect(screen.getByText('Signed in')).toBeTruthy()
    await act(() => vi.advanceTimersByTimeAsync(1))
    expect(screen.getByText('Landing page')).toBeTruthy()
    vi.useRealTimers()
  })

  it('inside a game opens the app in that game again', async () => {
    installSimulatedGame(window, 'MRL')
    const { getAuth, loadPage } = await openApp()
    void getAuth().logout()
    await vi.waitFor(() => expect(loadPage).toHaveBeenCalled())
    const { searchParams, pathname } = new URL(loadPage.mock.lastCall![0], window.location.origin)
    expect(pathname).toBe('/')
    expect(searchParams.get('interopType')).toBe('unity')
    expect(JSON.parse(searchParams.get('embeddedClientInfo')!)).toMatchObject({ Game: 'MRL' })
  })
})

it('restarts when another tab has signed somebody in or out, and sends nothing in the meantime', async () => {
  const { loadPage, tell } = await openApp()
  window.dispatchEvent(new StorageEvent('storage', { key: 'CapacitorStorage.sessionToken' }))
  expect(await tell()).toBe('refused')
  expect(loadPage.mock.calls).toEqual([['/']])
})

describe('an address that opens the app', () => {
  it('hands a session over to another page of the product, where the person agrees to sign in', async () => {
    const { getAuth, ask, user, loadPage } = await openPhone()
    const params = await getAuth().getAuthParams()
    expect(params.map(([key]) => key)).toEqual(['token', 'loginProvider', 'state'])
    await act(() => getAuth().logoutGracefully())
    expect(await getAuth().getAuthParams()).toEqual([])

    const query = new URLSearchParams(params.map(([key, value]) => [key, value]))
    window.history.replaceState(null, '', `/clubs/7?tab=chat&${query}`)
    await act(() => getAuth().extractTokensFromLaunchUrl(`quillmar://clubs?${query}#top`))
    expect(window.location.search).toBe('?tab=chat')
    expect(await getAuth().getAuthParams()).toEqual([])
    const dialog = await screen.findByRole('dialog')
    expect(dialog.textContent).toContain('Only sign in if this is your account.')
    await user.click(within(dialog).getByRole('button', { name: 'Sign in' }))
    await vi.waitFor(() => expect(loadPage).toHaveBeenCalledWith('/'))
    expect(await ask()).toEqual({ data: { me: { id: 'ada' } } })
  })

  it.each([
    ['unauthorized', '?tab=chat'],
    ['other', '?tab=chat&errorCode=other'],
  ])('may say why a sign-in has failed: "%s"', async (errorCode, search) => {
    const { getAuth } = await openApp()
    window.history.replaceState(null, '', `/clubs/7?tab=chat&errorCode=${errorCode}`)
    act(() => getAuth().extractAuthErrorCodeIfNeeded(window.location.href))
    expect(window.location.search).toBe(search)
    expect(getAuth().authErrorCode).toBe(errorCode === 'unauthorized' ? errorCode : '')
  })
})

it('a logout on the phone signs out of the provider too, and completes even if that fails', async () => {
  const { phone, getAuth, tracked } = await openPhone({ answers: { 'OAuth.signOut': { error: 'No' } } })
  await act(() => getAuth().logoutGracefully())
  await isOver()
  expect(phone.calls.map(({ method }) => method)).toContain('OAuth.signOut')
  expect(phone.state.preferences).toMatchObject({ sessionToken: '', loginMethod: '' })
  expect(tracked()).toEqual([
    ['Logout', 'ada'],
    ['SharedLoginLogout', 'ada'],
  ])
})

describe('somebody who comes from a game in which they have another account', () => {
  const comeFromGame = async (app: Awaited<ReturnType<typeof openPhone>>) => {
    app.getAuth().handleDeepLinkFromGame('MRL')
    return screen.findByText('Switch account')
  }

  it('can switch to that account, and stays in the same place', async () => {
    const app = await openPhone()
    await app.user.click(await comeFromGame(app))
    await vi.waitFor(() => expect(app.loadPage).toHaveBeenCalledWith('/'))
    expect(await app.tell(), 'something is sent in the name of the next person').toBe('refused')
    expect(await app.ask()).toEqual({ data: { me: { id: 'bruno' } } })
    expect(app.phone.state.preferences.loginMethod).toBe('shared_login')
    expect(JSON.parse(localStorage.getItem('ThemeStore')!).route).toBe('/clubs/7?tab=chat')
  })

  it('is asked in front of the link if the backend takes its time, and can open that in the other account', async () => {
    const app = await openPhone()
    const release = app.backend.control.hold('/auth/shared_login/validate')
    vi.useFakeTimers({ toFake: ['setTimeout'] })
    const following = app.getAuth().handleDeepLinkFromGame('MRL', '/map?action=showCreatePost')
    await vi.advanceTimersByTimeAsync(3000)
    await following
    vi.useRealTimers()
    release()
    await app.user.click(await screen.findByText('Switch account'))
    await vi.waitFor(() => expect(app.loadPage).toHaveBeenCalledWith('/'))
    expect(JSON.parse(localStorage.getItem('ThemeStore')!).route).toBe('/map?action=showCreatePost')
  })

  it('keeps their session if the other account can’t be used, and learns why', async () => {
    const app = await openPhone()
    await comeFromGame(app)
    for (const answer of [{ body: {} }, { status: 403, body: 'banned:SPAM' }]) {
      app.backend.control.answer('/auth/shared_login/login', answer)
      await app.user.click(await screen.findByRole('button', { name: 'Switch account', busy: false }))
    }
    expect(await screen.findByText('Spam policy')).toBeTruthy()
    expect(await app.ask()).toEqual({ data: { me: { id: 'ada' } } })
    expect(app.loadPage).not.toHaveBeenCalled()
  })

  it('can’t change their mind once their present session is being ended', async () => {
    const shares = [{ id: 'with-the-umbrellas', userId: 'ada', expiresAt: Date.now() + 3_600_000 }]
    localStorage.setItem('UserLocationStore', JSON.stringify({ shares }))
    const app = await openPhone()
    const release = app.backend.control.hold('StopDmLocationSharingSessionMutation')
    await app.user.click(await comeFromGame(app))
    await vi.waitFor(() => expect(app.asked()).toContain('StopDmLocationSharingSessionMutation'))
    await app.user.click(screen.getByText('Continue'))
    await app.user.keyboard('{Escape}')
    release()
    await vi.waitFor(() => expect(app.loadPage).toHaveBeenCalledWith('/'))
    expect(await app.ask()).toEqual({ data: { me: { id: 'bruno' } } })
  })

  it('is asked only once, and keeps their account if they decline while the switch is running', async () => {
    const app = await openPhone()
    const followLink = vi.fn()
    void app.getAuth().handleDeepLinkFromGame('MRL').then(followLink)
    const button = await screen.findByText('Switch account')
    const release = app.backend.control.hold('/auth/shared_login/login')
    await app.user.click(button)
    expect(followLink).not.toHaveBeenCalled()
    await app.user.click(screen.getByText('Continue'))
    await vi.waitFor(() => expect(button.isConnected).toBe(false))
    expect(followLink).toHaveBeenCalledOnce()
    await app.getAuth().handleDeepLinkFromGame('MRL')
    release()
    await delay(50)
    expect(screen.queryByText('Switch account')).toBeNull()
    expect(await app.ask()).toEqual({ data: { me: { id: 'ada' } } })
  })
})

it.each([
  ['signs out', (app: Awaited<ReturnType<typeof openPhone>>) => act(() => app.getAuth().logoutGracefully())],
  [
    'switches to another account',
    async (app: Awaited<ReturnType<typeof openPhone>>) => {
      app.getAuth().handleDeepLinkFromGame('MRL')
      await app.user.click(await screen.findByText('Switch account'))
    },
  ],
])('stops sharing the live location of somebody who %s', async (_, leave) => {
  const shares = [{ id: 'with-the-umbrellas', userId: 'ada', expiresAt: Date.now() + 3_600_000 }]
  localStorage.setItem('UserLocationStore', JSON.stringify({ shares }))
  const app = await openPhone()
  await leave(app)
  const share = app.backend.data.locationSharing.find(({ id }) => id === 'with-the-umbrellas')!
  await vi.waitFor(() => expect(share.isStopped).toBe(true))
})

it('does not ask somebody who plays under the same account', async () => {
  const { asked, getAuth } = await openPhone({}, 'bruno')
  getAuth().handleDeepLinkFromGame('MRL')
  await vi.waitFor(() => expect(asked()).toEqual(['/auth/shared_login/validate', 'AuthProvider_Query']))
  await delay(50)
  expect(screen.queryByText('Switch account')).toBeNull()
})

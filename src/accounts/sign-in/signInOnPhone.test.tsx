import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, it, vi } from 'vitest'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { delay } from '@/core/time/timeout'
import type { PhoneArrangement } from '../../../backend/simulated/phone/installSimulatedPhone'
import { startBackend } from '../../../testing/startBackend'
import { AuthContext, useAuthProvider } from '../session/AuthContext'
import { OAuthProvider } from './OAuthProvider'
import { SignupOrLoginDialog } from './SignupOrLoginDialog'

// Hoisted above the imports, since modules check at import whether they run on the phone.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})

/** What a sign-in leads to, in order. */
let events: unknown[][]

const note =
  (name: string, lateMs = 0) =>
  async (...details: unknown[]) => {
    await delay(lateMs)
    events.push([name, ...details])
  }

const App = ({ isOpen = true }) => (
  <AuthContext value={{ ...useAuthProvider(), saveTokens: note('save', 20) }}>
    <OAuthProvider>
      <SignupOrLoginDialog
        isOpen={isOpen}
        close={() => {}}
        onSignup={note('onSignup')}
        onAuthenticate={note('onAuthenticate')}
        showPermanentBanDialog={note('ban')}
        showSuspensionDialog={note('suspension')}
        showGeneralAuthErrorDialog={note('failure')}
      />
    </OAuthProvider>
  </AuthContext>
)

const BIRTHDAY = '1990-05-17T00:00:00.000Z'

beforeEach(() => {
  events = []
  phone.calls.length = 0
  vi.spyOn(console, 'error').mockReturnValue()
  OnboardingStore.set('initialLaunchBirthday', BIRTHDAY)
})

const start = (arrangement: PhoneArrangement = {}) => {
  phone.arrange({ signIn: 'code', signInAs: '', ...arrangement })
  return { ...render(<App />), user: userEvent.setup(), backend: startBackend() }
}

it.each([
  ['Sign In With Google', 'google', '/auth/google/callback'],
  ['Continue With Facebook', 'facebook', '/auth/facebook/standalone_callback'],
  ['Sign In With Apple', 'apple', '/auth/apple/code_callback'],
])(
  '%s exchanges the code of %s for a session, and continues once it is stored',
  async (label, provider, path) => {
    const { user, backend } = start()
    await user.click(screen.getByText(label))
    await waitFor(() => expect(events).toHaveLength(3))
    expect(events).toEqual([
      ['save', '', expect.stringMatching(/./), provider],
      ['onSignup'],
      ['onAuthenticate'],
    ])

    const { pathname, searchParams } = new URL(backend.control.received[0]!.path, window.location.origin)
    expect(pathname).toBe(path)
    expect(searchParams.get('isStandalone')).toBe('true')
    expect(JSON.parse(atob(searchParams.get('state')!))).toEqual({
      birthday: BIRTHDAY,
      showRedirectSplash: false,
    })
  },
)

it.each<[string, PhoneArrangement, unknown[]]>([
  ['somebody banned', { signInAs: 'hana' }, ['ban', ['SPAM', 'HATEFUL_CONTENT'], true]],
  [
    'somebody suspended',
    { signInAs: 'ivo' },
    ['suspension', expect.any(Number), ['BULLYING_AND_HARASSMENT'], false],
  ],
  ['somebody where the app is not available', { signInAs: 'kofi' }, ['failure', true]],
  ['somebody whom the provider refuses', { signIn: 'error' }, ['failure']],
])('tells %s why, and lets them try again with another account', async (_, arrangement, notice) => {
  const { user } = start(arrangement)
  await user.click(screen.getByText('Sign In With Google'))
  await waitFor(() => expect(events).toEqual([notice]))

  phone.arrange({ signIn: 'code', signInAs: '' })
  await user.click(screen.getByText('Sign In With Google'))
  await waitFor(() => expect(events.at(-1)).toEqual(['onAuthenticate']))
})

it('shows no error when the person cancels the sign-in', async () => {
  const { user, backend } = start({ signIn: 'cancel' })
  await user.click(screen.getByText('Sign In With Google'))
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  expect([events, backend.control.received]).toEqual([[], []])
})

it('does not go on when the provider gives no code', async () => {
  const { user } = start()
  phone.answer('OAuth.signIn', { data: {} })
  const google = screen.getByText('Sign In With Google')
  await user.click(google)
  await waitFor(() => expect(google.closest('button')!.disabled).toBe(false))
  phone.answer('OAuth.signIn')
  expect(events).toEqual([])
})

it.each([
  ['a session', {}],
  ['a refusal', { status: 403, body: 'banned:' }],
])('ignores %s that comes after the dialog was closed, even if it is open again', async (_, answer) => {
  const { user, backend, rerender } = start()
  const release = backend.control.hold('/auth/google/callback', answer)
  await user.click(screen.getByText('Sign In With Google'))
  rerender(<App isOpen={false} />)
  rerender(<App />)
  release()
  await delay(50)
  expect(events).toEqual([])
  const facebook = screen.getByText('Continue With Facebook')
  await waitFor(() => expect(facebook.closest('button')!.disabled).toBe(false))
  await user.click(facebook)
  await waitFor(() => expect(events.at(-1)).toEqual(['onAuthenticate']))
  expect(events[0]).toEqual(['save', '', expect.any(String), 'facebook'])
})

it.each([
  ['an answer without a token', { body: {} }],
  ['the page of a firewall', { status: 403, body: '\n<html><p>Your IP address has been banned' }],
])('treats %s as a failure, and stores nothing', async (_, answer) => {
  const { user, backend } = start()
  backend.control.answer('/auth/google/callback', answer)
  await user.click(screen.getByText('Sign In With Google'))
  await waitFor(() => expect(events).toEqual([['failure']]))
})

it('signs in with one provider at a time, however fast the buttons are pressed', async () => {
  start()
  act(() => screen.getByText('Sign In With Google').click())
  act(() => screen.getByText('Continue With Facebook').click())
  await waitFor(() => expect(events.at(-1)).toEqual(['onAuthenticate']))
  const signIns = phone.calls.filter(({ method }) => method === 'OAuth.signIn')
  expect(signIns.map(({ options }) => options)).toEqual([{ provider: 'google' }])
})

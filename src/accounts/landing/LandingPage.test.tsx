import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { ArrangedAnswer } from '../../../backend/simulated/arrangedAnswer'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import { chooseDate } from '../../../testing/chooseDate'
import { startBackend } from '../../../testing/startBackend'
import type { LandingPageProps } from './LandingPage'

// Modules check at import whether they run on the phone, so they are imported after this.
const phone = installSimulatedPhone(window, 'ios')
const { GraphQLFailure } = await import('@/core/graphql/GraphQLFailure')
const { OnboardingStore } = await import('@/core/storage/OnboardingStore')
const { storedSession } = await import('@/core/session/storedSession')
const { GraphQLEnvironmentProvider } = await import('@/core/graphql/GraphQLEnvironmentProvider')
const { StandaloneSettingsProvider } = await import('@/core/settings/StandaloneSettingsProvider')
const { AnalyticsProvider } = await import('@/core/analytics/AnalyticsProvider')
const { ToastProvider } = await import('@/ui/toasts/ToastProvider')
const { AuthProvider } = await import('../session/AuthProvider')
const { LandingPage } = await import('./LandingPage')
// Loaded ahead: waiting for these lazy chunks could take longer than a test's timeout.
await Promise.all([
  import('./LandingDialogs'),
  import('@/ui/inputs/DatePickerSheet'),
  import('@/ui/toasts/ShownToast'),
  OnboardingStore.loaded,
])

const ADULT = { initialLaunchBirthday: '1990-05-04T10:00:00.000Z' }
const AGREED = { ...ADULT, acceptedTOS: true, seenPrivacyPolicy: true }

beforeEach(async () => {
  window.history.replaceState(null, '', '/')
  phone.arrange({ sharedLogin: 'none', answers: { 'SharedLogin.getLoginToken': undefined } })
  OnboardingStore.clear()
  await storedSession.clear()
})

afterEach(() => vi.useRealTimers())

/** Opens the page on a device whose `OnboardingStore` holds `known`. */
function visit(known: object = {}, props: Partial<LandingPageProps> = {}) {
  Object.assign(OnboardingStore.getStore()!, known)
  const backend = startBackend()
  const page = render(
    <BrowserRouter>
      <ToastProvider>
        <GraphQLEnvironmentProvider>
          <AuthProvider>
            <StandaloneSettingsProvider>
              <AnalyticsProvider contextArgs={{}}>
                <LandingPage
                  appOutOfDate={false}
                  needsToViewUpdatedTOS={false}
                  needsToViewUpdatedPrivacyPolicy={false}
                  finishAuthAndProceedToApp={async () => {}}
                  {...props}
                />
              </AnalyticsProvider>
            </StandaloneSettingsProvider>
          </AuthProvider>
        </GraphQLEnvironmentProvider>
      </ToastProvider>
    </BrowserRouter>,
  )
  return { ...page, backend }
}

const press = async (text: string) => userEvent.click(await screen.findByText(text))
const titles = () => screen.queryAllByRole('dialog').map((dialog) => dialog.querySelector('h2')?.textContent)
const expectOnly = (title: string) => waitFor(() => expect(titles()).toEqual([title]))

const submitBirthday = async (day: string) => {
  await chooseDate('Birthday', day)
  await press('Submit')
}

it('leads a newcomer step by step to a sign-in, and takes them straight there the next time', async () => {
  const { unmount } = visit()
  await expectOnly('When is your birthday?')
  await submitBirthday('1990-05-04')
  await waitFor(() => expect(titles()).toEqual([]))

  await press('Sign up')
  await expectOnly('Please accept the Terms of Service')
  await press('Accept')
  await press('OK')
  await expectOnly('Sign Up')

  unmount()
  visit()
  await press('Sign in')
  await expectOnly('Sign In')
})

it('refuses a minor, also after a restart', async () => {
  const { unmount } = visit()
  await submitBirthday(`${new Date().getFullYear() - 12}-01-01`)
  await expectOnly('You are ineligible to use Quillmar')
  expect(OnboardingStore.get('initialLaunchBirthday')).toMatch(/Z$/)

  unmount()
  visit({ acceptedTOS: true, seenPrivacyPolicy: true })
  await press('BACK TO SIGN UP')
  await waitFor(() => expect(titles()).toEqual([]))
  await press('Sign in')
  await expectOnly('You are ineligible to use Quillmar')
})

it('continues where a person left off', async () => {
  visit(ADULT)
  await press('Sign in')
  await press('Decline')
  await waitFor(() => expect(titles()).toEqual([]))
  await press('Sign in')
  await press('Accept')
  await userEvent.keyboard('{Escape}')
  await waitFor(() => expect(titles()).toEqual([]))
  await press('Sign in')
  await expectOnly('Please review the Orvenda Privacy Policy')
})

it.each([
  ['offline', "You are offline. Quillmar will open once you're back online."],
  ['signedOut', "You've been signed out. Sign in again to continue."],
] as const)('tells somebody who was in the app why they are here: %s', (reason, text) => {
  visit(AGREED, { reason })
  expect(screen.getByText(text)).toBeTruthy()
})

describe('the login that a game has left on the phone', () => {
  it('is offered before the other ways to sign in', async () => {
    phone.arrange({ sharedLogin: 'known' })
    const { backend } = visit(AGREED)
    await press('Sign in')
    expect(await screen.findByText('known@players.example')).toBeTruthy()
    await press('Sign in another way')
    await expectOnly('Sign In')

    await userEvent.keyboard('{Escape}')
    await press('Sign in')
    expect(await screen.findByText('known@players.example')).toBeTruthy()
    const checks = backend.control.getReceived('/auth/shared_login/validate')
    expect(checks).toHaveLength(1)
  })

  it('leads to an error if the backend does not know the new session', async () => {
    const report = vi.spyOn(console, 'error').mockReturnValue()
    phone.arrange({ sharedLogin: 'known' })
    visit(AGREED, { finishAuthAndProceedToApp: () => Promise.reject(new Error('Nobody is signed in')) })
    await press('Sign in')
    await press('Continue')
    expect(await screen.findByText(/something went wrong/)).toBeTruthy()
    expect(report).toHaveBeenCalledOnce()
  })

  it.each<[string, ArrangedAnswer]>([
    ['can’t look for it', { error: 'No such plugin' }],
    ['returns nonsense', { data: { token: '{' } }],
  ])('is skipped if the phone %s', async (_, answer) => {
    const report = vi.spyOn(console, 'error').mockReturnValue()
    phone.answer('SharedLogin.getLoginToken', answer)
    visit(AGREED)
    await press('Sign in')
    await expectOnly('Sign In')
    expect(report).toHaveBeenCalledOnce()
  })

  it('is not waited for longer than 5 seconds', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    vi.useFakeTimers({ shouldAdvanceTime: true })
    phone.answer('SharedLogin.getLoginToken', { never: true })
    visit(AGREED)
    await press('Sign in')
    await vi.advanceTimersByTimeAsync(5000)
    await expectOnly('Sign In')
  })

  it('is looked for after each press, but only the last one opens a dialog', async () => {
    phone.answer('SharedLogin.getLoginToken', { after: 50 })
    visit(AGREED)
    await screen.findByText('Sign up')
    // Both presses in a row, so that the first response can't come in between.
    for (const text of ['Sign up', 'Sign in']) act(() => screen.getByText(text).click())
    await expectOnly('Sign In')
  })
})

describe('new terms', () => {
  const FORMER = { ...AGREED, tosLastAcceptedTime: '2020-01-01T00:00:00.000Z' }
  const NEWS = { needsToViewUpdatedTOS: true, needsToViewUpdatedPrivacyPolicy: true }

  it('have to be accepted before a signed-in person gets in', async () => {
    const start = Date.now()
    await storedSession.save('', 'good', 'google')
    let enter = () => {}
    const finishAuthAndProceedToApp = vi.fn(
      () =>
        new Promise<void>((resolve) => {
          enter = resolve
        }),
    )
    visit(FORMER, { ...NEWS, finishAuthAndProceedToApp })
    await expectOnly("We've updated our Terms of Service.")
    await press('Accept')
    await expectOnly("We've updated our Privacy Policy.")
    expect(finishAuthAndProceedToApp).not.toHaveBeenCalled()
    await press('OK')
    await waitFor(() => expect(finishAuthAndProceedToApp).toHaveBeenCalledOnce())
    await expectOnly("We've updated our Privacy Policy.")
    enter()
    await waitFor(() => expect(titles()).toEqual([]))
    for (const key of ['tosLastAcceptedTime', 'privacyPolicyLastAcceptedTime'] as const) {
      expect(Date.parse(OnboardingStore.get(key)!)).toBeGreaterThanOrEqual(start)
    }
  })

  it('can be accepted again while the backend is out of reach', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    await storedSession.save('', 'good', 'google')
    const finishAuthAndProceedToApp = vi.fn(async () => {})
    finishAuthAndProceedToApp.mockRejectedValueOnce(new GraphQLFailure('checkSession_Query', {}))
    visit(FORMER, { needsToViewUpdatedTOS: true, finishAuthAndProceedToApp })
    await press('Accept')
    await screen.findByText('Sorry, something went wrong. Please try again.')
    await expectOnly("We've updated our Terms of Service.")
    await press('Accept')
    await waitFor(() => expect(titles()).toEqual([]))
  })

  it('end the session if they are declined', async () => {
    const reload = vi.spyOn(window.location, 'replace').mockReturnValue()
    visit(FORMER, NEWS)
    await press('Decline')
    await waitFor(() => expect(reload).toHaveBeenCalled())
    expect(OnboardingStore.getStore()).not.toHaveProperty('acceptedTOS')
    expect(OnboardingStore.getStore()).not.toHaveProperty('tosLastAcceptedTime')
  })
})

it('shows nothing but the way to the store while the app is out of date', async () => {
  visit({}, { appOutOfDate: true, needsToViewUpdatedTOS: true })
  await expectOnly('Update required')
  expect(screen.getByText('Update').closest('a')!.href).toBe(`${window.location.origin}/store/ios`)
  await press('Sign in')
  await expectOnly('Update required')
})

it('checks again whether the app is out of date when somebody comes back from the store', async () => {
  const reload = vi.spyOn(window.location, 'replace').mockReturnValue()
  visit({}, { appOutOfDate: true })
  await expectOnly('Update required')
  act(() => phone.arrange({ isActive: false }))
  expect(reload).not.toHaveBeenCalled()
  act(() => phone.arrange({ isActive: true }))
  expect(reload).toHaveBeenCalledOnce()
})

it('says that a sign-in page has sent the person back without a session', async () => {
  window.history.replaceState(null, '', '/?a=1&errorCode=unauthorized')
  visit(AGREED)
  await expectOnly('Sorry, something went wrong. Please try again.')
  expect(window.location.search).toBe('?a=1')
  await press('Cancel')
  await waitFor(() => expect(titles()).toEqual([]))
})

it('shows the ban that the address reports, until the person closes the notice', async () => {
  window.history.replaceState(
    null,
    '',
    '/clubs/7?a=1&isPermanentBan=true&reasons=SPAM,OTHER,SPAM&hasAppealed=true',
  )
  visit(AGREED)
  await expectOnly("You've been permanently banned")
  expect(screen.getAllByRole('listitem')).toHaveLength(2)
  expect(screen.queryByText(/appeal/)).toBeNull()
  await press('Close')
  await waitFor(() => expect(titles()).toEqual([]))
  expect(window.location.pathname + window.location.search).toBe('/?a=1')
})

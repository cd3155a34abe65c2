import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AppConfig } from '@/core/config/AppConfig'
import { storedSession } from '@/core/session/storedSession'
import { delay } from '@/core/time/timeout'
import { PublicLoginDialog } from './PublicLoginDialog'
import { PublicLoginFlowContext } from './PublicLoginFlowContext'

const popup = { closed: false, focus: vi.fn(), close: vi.fn() }
const open = vi.fn<typeof window.open>()
const onAuthenticate = vi.fn()
const showPermanentBanDialog = vi.fn()

/** Closes the window, and gives the page time to notice. */
const closeWindow = () => {
  popup.closed = true
  act(() => void vi.advanceTimersByTime(500))
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  popup.closed = false
  open.mockReset().mockReturnValue(popup as never)
  onAuthenticate.mockReset()
  vi.stubGlobal('open', open)
  render(
    <PublicLoginFlowContext value={{ showPermanentBanDialog } as never}>
      <PublicLoginDialog isOpen close={() => {}} onAuthenticate={onAuthenticate} />
    </PublicLoginFlowContext>,
  )
})
afterEach(async () => {
  vi.useRealTimers()
  await storedSession.clear()
})

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const isWaiting = () => screen.getByText('Sign In').closest('[inert]') !== null
const say = (data: unknown, { origin = window.location.origin, source = popup as object } = {}) =>
  act(
    () => void window.dispatchEvent(new MessageEvent('message', { data, origin, source: source as Window })),
  )

const TOKENS = { sessionToken: 's', csrfToken: 'c' }

it('opens the provider’s page in the middle of the screen, while browsers still allow it', () => {
  vi.stubGlobal('innerHeight', 1000)
  vi.spyOn(window.screen, 'width', 'get').mockReturnValue(1920)
  act(() => screen.getByRole('button', { name: 'Sign In With Google' }).click())
  const redirectUrl = encodeURIComponent(`${window.location.origin}/public/oauth/success`)
  expect(open.mock.calls).toEqual([
    [
      expect.stringMatching(`/auth/google/login\\?redirectUrl=${redirectUrl}&isWeb=true$`),
      'popup',
      'width=600,height=400,left=660,top=300',
    ],
  ])
})

it('takes both tokens only from its own window and site, and once', async () => {
  await press('Sign In With Google')
  say(TOKENS, { origin: 'https://elsewhere.example' })
  say(TOKENS, { source: {} })
  say({ ...TOKENS, csrfToken: '' })
  say('taken')
  say(null)
  await delay(20)
  expect([isWaiting(), onAuthenticate.mock.calls.length]).toEqual([true, 0])

  say(TOKENS)
  say({ ...TOKENS, sessionToken: 'of another' })
  await waitFor(() => expect(onAuthenticate).toHaveBeenCalledOnce())
  expect(isWaiting()).toBe(false)
  expect(popup.close).toHaveBeenCalled()
  expect(await storedSession.read()).toMatchObject(TOKENS)
})

it('explains why the provider’s page refuses somebody', async () => {
  await press('Sign In With Google')
  say({ refusal: '?isPermanentBan=true&reasons=SPAM' })
  await waitFor(() => expect(showPermanentBanDialog).toHaveBeenCalledWith(['SPAM'], true))
  expect(isWaiting()).toBe(false)
})

it('replaces the first window with a second one', async () => {
  await press('Sign In With Google')
  closeWindow()
  expect(isWaiting()).toBe(false)
  await press('Continue With Facebook')
  say(TOKENS)
  await waitFor(() => expect(onAuthenticate).toHaveBeenCalled())
  await delay(20)
  expect(onAuthenticate).toHaveBeenCalledOnce()
})

it('keeps waiting for a window that only seems closed while the person is in it', async () => {
  const hasFocus = vi.spyOn(document, 'hasFocus').mockReturnValue(false)
  await press('Sign In With Google')
  closeWindow()
  expect(isWaiting()).toBe(true)
  hasFocus.mockReturnValue(true)
  closeWindow()
  expect(isWaiting()).toBe(false)
})

it('says so where a provider has no page', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(AppConfig, 'get').mockReturnValue('')
  await press('Sign In With Google')
  expect(screen.getByRole('alert').textContent).toBe('Sorry, something went wrong. Please try again.')
  expect(open).not.toHaveBeenCalled()
})

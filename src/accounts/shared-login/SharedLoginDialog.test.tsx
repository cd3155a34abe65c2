import { fireEvent, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { AuthProvider } from '../session/AuthProvider'
import { SharedLoginDialog } from './SharedLoginDialog'

const LOGIN_PATH = '/auth/shared_login/login'

const enter = vi.fn(async () => {})
const signInOtherwise = vi.fn()
const notices = {
  showPermanentBanDialog: vi.fn(),
  showSuspensionDialog: vi.fn(),
  showGeneralAuthErrorDialog: vi.fn(),
}

interface PageProps {
  /** The code of the game that has left the login. */
  game: string
  hasAccount: boolean
}

function Page({ game, hasAccount }: PageProps) {
  const [isOpen, setIsOpen] = useState(true)
  const token = {
    AuthProviderId: 'google',
    RawLoginTokenBase64: btoa(hasAccount ? 'simulated-known-player' : 'simulated-new-player'),
    AccountName: 'player@players.example',
    CreatedByAppKey: game,
  }
  const close = () => setIsOpen(false)
  return (
    <SharedLoginDialog
      isOpen={isOpen}
      close={close}
      resume={() => {
        close()
        signInOtherwise()
      }}
      token={token}
      hasQuillmarAccount={hasAccount}
      finishAuthAndProceedToApp={enter}
      {...notices}
    />
  )
}

function open(props: PageProps) {
  vi.clearAllMocks()
  const page = renderWithBackend(
    <MemoryRouter>
      <AuthProvider>
        <Page {...props} />
      </AuthProvider>
    </MemoryRouter>,
  )
  localStorage.clear()
  return page
}

const readLoginMethod = () => localStorage.getItem('CapacitorStorage.loginMethod')

it.each([
  ['mrl', true, 'You play Morletta with this account.', 'Continue'],
  ['mrl', false, 'New to Quillmar?', 'Create new account'],
])('signs in with the login of "%s" (has an account: %s)', async (game, hasAccount, text, button) => {
  const { user } = open({ game, hasAccount })
  await screen.findByText(text)
  expect(screen.getByText('player@players.example')).toBeTruthy()
  await user.click(screen.getByText(button))
  await waitFor(() => expect(enter).toHaveBeenCalledOnce())
  expect(readLoginMethod()).toBe('shared_login')
})

it('offers only other ways to sign in to a new player of an unknown game', async () => {
  const { user } = open({ game: 'unheard', hasAccount: false })
  expect((await screen.findByRole('dialog')).textContent).toBe('New to Quillmar?Sign in another wayPRIVACY')
  await user.click(screen.getByText('Sign in another way'))
  expect(signInOtherwise).toHaveBeenCalledOnce()
})

it.each([
  ['banned:SPAM;hasappealed:true', notices.showPermanentBanDialog, [['SPAM'], false]],
  ['suspended:7;reasons:SPAM', notices.showSuspensionDialog, [7000, ['SPAM'], true]],
  ['Access is currently limited', notices.showGeneralAuthErrorDialog, []],
  ['{}', notices.showGeneralAuthErrorDialog, []],
])('says why somebody is refused with "%s", and lets them try again', async (body, show, words) => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const { user, backend } = open({ game: 'mrl', hasAccount: true })
  backend.control.answer(LOGIN_PATH, { status: body === '{}' ? 200 : 403, body })
  const button = await screen.findByText('Continue')
  await user.click(button)
  await waitFor(() => expect(show).toHaveBeenCalledExactlyOnceWith(...words))
  expect(report).toHaveBeenCalled()
  expect(readLoginMethod()).toBeNull()
  await user.click(button)
  await waitFor(() => expect(enter).toHaveBeenCalledOnce())
})

it('does not sign in somebody who has chosen another way in the meantime', async () => {
  const { backend } = open({ game: 'mrl', hasAccount: true })
  const release = backend.control.hold(LOGIN_PATH)
  fireEvent.click(await screen.findByText('Continue'))
  fireEvent.click(screen.getByText('Sign in another way'))
  expect(signInOtherwise).toHaveBeenCalledOnce()
  await waitFor(() => expect(backend.control.received.at(-1)?.name).toBe(LOGIN_PATH))
  release()
  await delay(50)
  expect(enter).not.toHaveBeenCalled()
  expect(readLoginMethod()).toBeNull()
})

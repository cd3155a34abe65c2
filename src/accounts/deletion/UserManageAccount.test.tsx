import { act, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { AuthContext, useAuthProvider } from '../session/AuthContext'
import UserManageAccount from './UserManageAccount'

const DELETE = 'DeleteCurrentUserMutation'

const logout = vi.fn(async () => {})

const Page = () => (
  <AuthContext value={{ ...useAuthProvider(), logout }}>
    <ToastProvider>
      <UserManageAccount />
    </ToastProvider>
  </AuthContext>
)

/** Goes through the steps up to the question for the code, which is "AdaF". */
async function openQuestion() {
  logout.mockClear()
  const backend = startBackend()
  backend.control.changePerson('ada', { username: 'AdaF' })
  const { user } = renderWithBackend(<Page />, backend)
  await user.click(await screen.findByRole('button', { name: 'Delete Account' }))
  for (const step of [0, 1]) {
    const content = document.querySelector<HTMLElement>(`[data-step="${step}"]`)!
    await user.click(within(content).getByRole('button', { name: 'Continue' }))
  }
  const field = await screen.findByRole<HTMLInputElement>('textbox', { name: 'CONFIRMATION CODE' })
  return { backend, user, field, confirm: () => user.click(screen.getByRole('button', { name: 'Confirm' })) }
}

it('deletes nothing until the code is typed exactly as shown', async () => {
  const { backend, user, field, confirm } = await openQuestion()
  for (const code of ['adaf', ' AdaF']) {
    await user.clear(field)
    await user.type(field, code)
    expect(screen.queryByText('Incorrect code. Please try again.')).toBeNull()
    await confirm()
    expect(screen.getByText('Incorrect code. Please try again.')).toBeTruthy()
  }
  expect(backend.control.getReceived(DELETE)).toEqual([])
  // The space that keyboards add to a completed word can't be seen.
  await user.clear(field)
  await user.type(field, 'AdaF ')
  await confirm()
  expect(backend.control.getReceived(DELETE)).toHaveLength(1)
})

it.each([
  ['says no', { body: { data: { deleteCurrentUser: { success: false } } } }],
  ['fails', { status: 500 }],
])('leaves everything as it was when the backend %s', async (_, answer) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user, field, confirm } = await openQuestion()
  backend.control.answer(DELETE, answer)
  await user.type(field, 'AdaF')
  await confirm()
  expect(await screen.findByText('Sorry, something went wrong', { exact: false })).toBeTruthy()
  expect(field.value).toBe('AdaF')
  expect(document.querySelector('[data-step="2"]')!.closest('[inert]')).toBeTruthy()
  expect(logout).not.toHaveBeenCalled()
})

function leaveApp() {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
}

it.each([
  ['goes back', simulateIonBackEvent],
  ['leaves the app', leaveApp],
])('sends the request once, shows when the answer comes, and signs out whoever then %s', async (_, leave) => {
  const { backend, user, field } = await openQuestion()
  const release = backend.control.hold(DELETE)
  await user.type(field, 'AdaF{Enter}{Enter}')
  simulateIonBackEvent()
  release()
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull())
  expect(screen.getByRole('dialog', { name: 'Your account is scheduled to be deleted' })).toBeTruthy()
  expect(backend.control.getReceived(DELETE)).toHaveLength(1)
  expect(logout).not.toHaveBeenCalled()
  act(() => void leave())
  await waitFor(() => expect(logout).toHaveBeenCalledOnce())
})

it('signs out people who have left the app before the answer comes', async () => {
  const { backend, user, field } = await openQuestion()
  const release = backend.control.hold(DELETE)
  await user.type(field, 'AdaF{Enter}')
  act(leaveApp)
  release()
  await waitFor(() => expect(logout).toHaveBeenCalledOnce())
})

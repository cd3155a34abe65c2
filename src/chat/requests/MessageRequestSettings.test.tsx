import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import MessageRequestSettings from './MessageRequestSettings'

it('refuses strangers, and turns the switch back and says so when that was not saved', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = renderWithBackend(
    <ToastProvider>
      <MessageRequestSettings />
    </ToastProvider>,
  )
  const turn = async () => user.click(await screen.findByText('Allow message requests'))
  const isOn = () => document.querySelector('ion-toggle')!.checked
  const isAllowed = () => backend.data.agreements.get('ada').isMessageRequestAllowed
  await turn()
  expect(isOn()).toBe(false)
  await waitFor(() => expect(isAllowed()).toBe(false))

  backend.control.answer('UpdateMessageRequestAllowedMutation', { status: 500, times: 2 })
  await turn()
  expect(isOn()).toBe(true)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(isOn()).toBe(false)
})

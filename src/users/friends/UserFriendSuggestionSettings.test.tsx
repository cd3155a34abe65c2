import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import UserFriendSuggestionSettings from './UserFriendSuggestionSettings'

const MUTATION = 'UpdateIsIncludeAsFriendSuggestionAllowedMutation'

async function open() {
  const { backend, user } = renderWithBackend(
    <ToastProvider>
      <UserFriendSuggestionSettings />
    </ToastProvider>,
  )
  const label = await screen.findByText('Include me in others’ friend suggestions')
  const isOn = () => document.querySelector('ion-toggle')!.checked
  expect(isOn()).toBe(true)
  return { backend, turn: () => user.click(label), isOn }
}

it('saves the last choice', async () => {
  const { backend, turn, isOn } = await open()
  for (let i = 0; i < 3; i++) await turn()
  expect(isOn()).toBe(false)
  await waitFor(() => expect(backend.control.getReceived(MUTATION)).toHaveLength(1))
  expect(backend.data.friends.byPerson.get('ada').isIncludeAsFriendSuggestionAllowed).toBe(false)
})

it.each([
  ['says no', { body: { data: { updateIsIncludeAsFriendSuggestionAllowed: { success: false, me: null } } } }],
  ['fails', { status: 500 }],
])('turns the switch back and says so when the backend %s', async (_, answer) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, turn, isOn } = await open()
  backend.control.answer(MUTATION, { ...answer, times: 2 })
  await turn()
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(isOn()).toBe(true)
})

import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { openApp } from '../../../testing/openApp'

it('sends what the person has chosen in the end, also when they leave at once', async () => {
  const { backend, user } = await openApp('/user/settings')
  await user.click(await screen.findByText('Email Notifications'))
  const toggle = await screen.findByText('For events, offers, and updates')
  for (let i = 0; i < 3; i++) await user.click(toggle)
  await user.click(screen.getAllByRole('button', { name: 'Back' }).at(-1)!)
  await waitFor(() => expect(backend.data.emails).toContain('ada'))
  expect(backend.control.getReceived('UpdateUserEmailSettingsMutation')).toHaveLength(1)
})

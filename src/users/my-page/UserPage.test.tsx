import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'

it('people whose profile can’t be loaded still get to the settings, and so to logging out', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('UserPage_Query', { status: 500 })
  const { user } = await openApp('/user', { backend })
  await screen.findByText(/trouble loading/)
  await user.click(screen.getByRole('button', { name: 'Settings' }))
  expect(await screen.findByText('Log Out')).toBeTruthy()
})

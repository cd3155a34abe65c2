import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import '@/accounts/reset/ResetAccountDataQR'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'

it('leads people back to the sign-in if their session ends before the app opens', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.changePerson('dilan', { isSuperAdmin: true })
  const { user } = await openApp('/clubs', { as: 'dilan', backend })
  const ok = await screen.findByRole('button', { name: 'OK' })
  backend.control.endSessions('dilan')
  await user.click(ok)
  expect(await screen.findByRole('button', { name: 'Sign in' })).toBeTruthy()
})

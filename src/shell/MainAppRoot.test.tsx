import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp } from '../../testing/openApp'

it('a provider that fails leaves no empty page: the app can be drawn anew', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { addEventListener } = window
  const listening = vi.spyOn(window, 'addEventListener').mockImplementation((...listener) => {
    if (listener[0] === 'keyboardWillShow') throw new Error('No keyboard')
    addEventListener.apply(window, listener)
  })
  const { user } = await openApp('/clubs')
  const retry = await screen.findByRole('button', { name: 'Retry' })
  listening.mockRestore()
  await user.click(retry)
  expect(await screen.findByRole('heading', { name: 'Groups' })).toBeTruthy()
})

import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp } from '../../testing/openApp'

it('can draw the app again after a provider has failed, rather than leaving an empty page', async () => {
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

import { expect, it, vi } from 'vitest'
import { actionDispatcher } from './actionDispatcher'

it('passes the host’s events to the app and throws nothing back', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const failure = new Error('no such page')
  const navigate = vi.fn(() => {
    throw failure
  })
  actionDispatcher.on('navigate', navigate)
  actionDispatcher.dispatch('navigate', '/clubs')
  expect(navigate).toHaveBeenCalledWith('/clubs')
  expect(report).toHaveBeenCalledWith(failure)
})

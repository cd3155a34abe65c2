import { expect, it, vi } from 'vitest'
import { EventEmitter } from './EventEmitter'

it('calls each handler once, in the order of registration, until it is removed', () => {
  const emitter = new EventEmitter()
  const calls: string[] = []
  const first = (text: string) => calls.push(`first ${text}`)
  const second = (text: string) => calls.push(`second ${text}`)
  emitter.on('navigate', first)
  emitter.on('navigate', second)
  emitter.on('navigate', first)
  emitter.dispatch('navigate', 'a')
  emitter.off('navigate', first)
  emitter.off('navigate', first)
  emitter.dispatch('navigate', 'b')
  expect(calls).toEqual(['first a', 'second a', 'second b'])
})

it('forgets all handlers at once, even during a dispatch', () => {
  const emitter = new EventEmitter()
  const next = vi.fn()
  emitter.on('logout', () => emitter.destroy())
  emitter.on('logout', next)
  emitter.dispatch('logout')
  expect(next).not.toHaveBeenCalled()
  emitter.on('logout', next)
  emitter.dispatch('logout')
  expect(next).toHaveBeenCalledOnce()
})

import { expect, it } from 'vitest'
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
  emitter.destroy()
  emitter.dispatch('navigate', 'c')
  expect(calls).toEqual(['first a', 'second a', 'second b'])
})

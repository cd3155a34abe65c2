import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

const input = document.createElement('input')

beforeEach(() => {
  vi.resetModules()
  document.body.append(input)
})
afterEach(() => window.simulatedPhone?.remove())

it.each([
  ['hides the keyboard', {}],
  ['ignores a keyboard that cannot be hidden', { 'Keyboard.hide': { error: 'not focused' } }],
])('%s and removes the focus on the phone', async (_, answers) => {
  const phone = installSimulatedPhone(window, 'android', { answers })
  const { hideKeyboard } = await import('./hideKeyboard')
  input.focus()
  hideKeyboard()
  expect(document.activeElement).toBe(document.body)
  await vi.waitFor(() => expect(phone.calls).toEqual([{ method: 'Keyboard.hide', options: {} }]))
  expect(phone.state.keyboardHeight).toBe(0)
})

it('removes the focus in a browser', async () => {
  const { hideKeyboard } = await import('./hideKeyboard')
  input.focus()
  hideKeyboard()
  expect(document.activeElement).toBe(document.body)
})

import { act, cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import { useKeyboard } from './KeyboardContext'
import { KeyboardProvider } from './KeyboardProvider'

afterEach(() => {
  cleanup()
  window.simulatedPhone?.remove()
})

const Chat = () => {
  const { isKeyboardOpen, dispatchKeyboardWillShow, dispatchKeyboardDidHide } = useKeyboard()
  return (
    <>
      <input />
      <output>{isKeyboardOpen ? 'open' : 'closed'}</output>
      <button type="button" onClick={dispatchKeyboardWillShow}>
        will show
      </button>
      <button type="button" onClick={dispatchKeyboardDidHide}>
        did hide
      </button>
    </>
  )
}

const shown = () => screen.getByRole('status').textContent

it('knows whether the phone’s keyboard is open', () => {
  installSimulatedPhone(window, 'ios')
  render(<Chat />, { wrapper: KeyboardProvider })
  expect(shown()).toBe('closed')
  act(() => screen.getByRole('textbox').focus())
  expect(shown()).toBe('open')
  act(() => screen.getByRole('textbox').blur())
  expect(shown()).toBe('closed')
})

it('tells the whole page what a game says about its keyboard', () => {
  const heard = vi.fn()
  for (const event of ['keyboardWillShow', 'keyboardDidHide']) window.addEventListener(event, heard)
  render(<Chat />, { wrapper: KeyboardProvider })
  act(() => screen.getByText('will show').click())
  expect(shown()).toBe('open')
  act(() => screen.getByText('did hide').click())
  expect(shown()).toBe('open')
  expect(heard.mock.calls.map(([{ type }]) => type)).toEqual(['keyboardWillShow', 'keyboardDidHide'])
})

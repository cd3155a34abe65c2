import { act, render, screen } from '@testing-library/react'
import type { MouseEvent } from 'react'
import { expect, it, vi } from 'vitest'
import { TestIds } from '../test-ids'
import { UIAsyncButton } from './UIAsyncButton'

const button = () => screen.getByText('Save').closest('button')!
const states = () => ['aria-disabled', 'aria-busy'].map((state) => button().getAttribute(state))
const spinner = () => document.querySelector(`[data-test-id=${TestIds.IonSpinnerId}]`)

it('runs its action once, however fast it is pressed, and is busy until the action ends', async () => {
  let finish = () => {}
  const save = vi.fn((event: MouseEvent) => {
    event.stopPropagation()
    return new Promise<void>((resolve) => (finish = resolve))
  })
  render(<UIAsyncButton onClick={save}>Save</UIAsyncButton>)
  const hearAround = vi.fn()
  document.body.addEventListener('click', hearAround)

  act(() => {
    button().click()
    button().click()
  })
  expect(save).toHaveBeenCalledOnce()
  expect(hearAround).not.toHaveBeenCalled()
  expect(states()).toEqual(['true', 'true'])
  expect(spinner()).toBeTruthy()

  await act(async () => finish())
  expect(states()).toEqual(['false', 'false'])
  expect(spinner()).toBeNull()
})

it.each([
  ['rejects', () => Promise.reject(new Error('No answer'))],
  [
    'throws',
    () => {
      throw new Error('No answer')
    },
  ],
])('reports an action that %s, and can be pressed again', async (_, fail) => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  render(<UIAsyncButton onClick={fail}>Save</UIAsyncButton>)

  for (const presses of [1, 2]) {
    await act(async () => button().click())
    expect(log).toHaveBeenCalledTimes(presses)
    expect(states()).toEqual(['false', 'false'])
  }
})

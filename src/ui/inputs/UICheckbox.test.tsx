import { fireEvent, render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { UICheckbox } from './UICheckbox'

const box = () => document.querySelector('ion-checkbox')!

it('ticks itself', async () => {
  const onChange = vi.fn()
  render(<UICheckbox aria-label="Hide" onChange={onChange} />)
  await vi.waitFor(() => expect(box().role).toBe('checkbox'))
  fireEvent.click(box())
  expect(box().checked).toBe(true)
  expect(onChange).toHaveBeenCalledExactlyOnceWith(true)
})

it('leaves that to its owner if it is controlled', async () => {
  const onChange = vi.fn()
  const onClick = vi.fn()
  const draw = (checked: boolean) => (
    <UICheckbox aria-label="Ada" isControlled checked={checked} onChange={onChange} onClick={onClick} />
  )
  const { rerender } = render(draw(false))
  await vi.waitFor(() => expect(box().role).toBe('checkbox'))
  fireEvent.click(box())
  expect(onClick).toHaveBeenCalledOnce()
  expect(box().checked).toBe(false)
  expect(onChange).not.toHaveBeenCalled()

  rerender(draw(true))
  expect(box().checked).toBe(true)
  expect(onChange).toHaveBeenCalledExactlyOnceWith(true)
})

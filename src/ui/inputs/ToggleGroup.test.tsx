import { fireEvent, render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToggleGroup } from './ToggleGroup'

const OPTIONS = [
  { name: 'Friends', value: 'friends' },
  { name: 'Anyone', value: 'anyone' },
]

it.each([
  ['the option that it started with', 'anyone', OPTIONS, 'none', 'anyone'],
  ['the first option, if it started switched off', 'none', OPTIONS, 'none', 'friends'],
  ['its own value, if there are no options', false, undefined, false, true],
])('the switch turns a setting on to %s', (_, start, options, off, on) => {
  const onOptionChanged = vi.fn()
  const draw = (value: string | boolean) => (
    <ToggleGroup<string | boolean>
      label="Flares"
      toggleable
      value={value}
      options={options}
      disabledValue={off}
      enabledValue={true}
      onOptionChanged={onOptionChanged}
    />
  )
  const { container, rerender } = render(draw(start))
  const turn = (checked: boolean) =>
    fireEvent(container.querySelector('ion-toggle')!, new CustomEvent('ionChange', { detail: { checked } }))

  // The switch also fires its event for the value that it was given, which is not a change by the person.
  turn(start !== off)
  expect(onOptionChanged).not.toHaveBeenCalled()
  rerender(draw(options ? 'friends' : true))
  turn(false)
  expect(onOptionChanged).toHaveBeenLastCalledWith(off)
  rerender(draw(off))
  turn(true)
  expect(onOptionChanged).toHaveBeenLastCalledWith(on)
})

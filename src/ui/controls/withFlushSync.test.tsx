import { render } from '@testing-library/react'
import { type ReactNode, useState } from 'react'
import { expect, it, onTestFinished, vi } from 'vitest'
import { LabelledToggle } from '../inputs/LabelledToggle'
import { UICheckbox } from '../inputs/UICheckbox'
import { UITextArea } from '../inputs/UITextArea'
import { UITextInput } from '../inputs/UITextInput'

type Draw = (set: (text: string) => void) => ReactNode

const CONTROLS: [name: string, event: string, draw: Draw][] = [
  ['ion-input', 'ionInput', (set) => <UITextInput onionInput={() => set('new')} />],
  ['ion-textarea', 'ionInput', (set) => <UITextArea onionInput={() => set('new')} />],
  ['ion-toggle', 'ionChange', (set) => <LabelledToggle onionChange={() => set('new')} />],
  ['ion-checkbox', 'ionChange', (set) => <UICheckbox aria-label="Hide" onChange={() => set('new')} />],
]

function Form({ draw }: { draw: Draw }) {
  const [text, setText] = useState('old')
  return (
    <>
      {draw(setText)}
      <output>{text}</output>
    </>
  )
}

it.each(CONTROLS)('renders a change in %s before the next tap', (name, event, draw) => {
  const { getByRole } = render(<Form draw={draw} />)
  // Otherwise the test tools would render everything at once.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false)
  onTestFinished(() => void vi.unstubAllGlobals())
  document.querySelector(name)!.dispatchEvent(new CustomEvent(event, { detail: {} }))
  expect(getByRole('status').textContent).toBe('new')
})

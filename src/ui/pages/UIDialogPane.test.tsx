import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { UIDialogPane } from './UIDialogPane'

const back = () => screen.queryByRole('button', { name: 'Back' })

it('closes on its back button and on a back press, but not on a tap outside its content', async () => {
  const close = vi.fn()
  const onDidPresent = vi.fn()
  render(
    <UIDialogPane isOpen close={close} onDidPresent={onDidPresent} headerText="Comments">
      Hello
    </UIDialogPane>,
  )
  const pane = screen.getByRole('dialog', { name: 'Comments' })
  await waitFor(() => expect(onDidPresent).toHaveBeenCalled())
  await userEvent.click(screen.getByRole('presentation'))
  expect(close).not.toHaveBeenCalled()

  await userEvent.click(back()!)
  simulateIonBackEvent()
  expect(close).toHaveBeenCalledTimes(2)
  expect(pane.textContent).toContain('Hello')
})

it.each([
  ['its own start', { close: () => {}, renderHeaderStart: () => 'Close' }, true],
  ['a title alone', { headerText: 'Comments' }, true],
  ['nothing to show there', {}, false],
  ['a header in its content', { close: () => {}, headerText: 'Comments', disableDefaultHeader: true }, false],
])('has no back button with %s', (_, props, hasHeader) => {
  render(
    <UIDialogPane isOpen {...props}>
      Hello
    </UIDialogPane>,
  )
  expect(back()).toBeNull()
  expect(Boolean(screen.queryByRole('banner'))).toBe(hasHeader)
})

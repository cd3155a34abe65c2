import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { useInterruptControl } from '../layers/InterruptControlContext'
import { InterruptControlProvider } from '../layers/InterruptControlProvider'
import { UIDrawer, type UIDrawerProps } from './UIDrawer'

const open = (props: Partial<UIDrawerProps> = {}) => {
  const calls: string[] = []
  const note = (name: string) => () => void calls.push(name)
  const element = (isOpen: boolean, others: Partial<UIDrawerProps> = {}) => (
    <UIDrawer
      isOpen={isOpen}
      onWillCollapse={note('will collapse')}
      onDidCollapse={note('did collapse')}
      onWillDismiss={note('will dismiss')}
      onDidDismiss={note('did dismiss')}
      {...props}
      {...others}
    >
      {({ drawerState }) => <p>{drawerState}</p>}
    </UIDrawer>
  )
  const { rerender } = render(element(true))
  return { calls, update: (isOpen: boolean, others = {}) => act(() => rerender(element(isOpen, others))) }
}

it('collapses on Escape, reports that, and starts afresh when it is opened again', async () => {
  const { calls, update } = open()
  await userEvent.click(screen.getByRole('button', { name: 'Show more' }))
  expect(screen.getByText('expanded')).toBeTruthy()
  await userEvent.keyboard('{Escape}')
  expect(screen.getByText('collapsed')).toBeTruthy()
  await vi.waitFor(() => expect(calls).toEqual(['will collapse', 'did collapse']))

  update(false)
  await vi.waitFor(() => expect(calls.slice(2)).toEqual(['will dismiss', 'did dismiss']))
  update(true)
  expect(await screen.findByText('initial')).toBeTruthy()
})

const OpenPage = () => (
  <button type="button" onClick={useInterruptControl().dismissAllActiveInterrupts}>
    Open a page
  </button>
)

it('closes when the app closes all dialogs to open another page', async () => {
  const close = vi.fn()
  render(
    <InterruptControlProvider>
      <UIDrawer isOpen showBackdrop={false} close={close} />
      <OpenPage />
    </InterruptControlProvider>,
  )
  await userEvent.click(screen.getByText('Open a page'))
  expect(close).toHaveBeenCalledOnce()
})

it('lets its owner change the state in ways that gestures can’t', () => {
  const { update } = open({ initialState: 'expanded' })
  update(true, { initialState: 'initial' })
  expect(screen.getByText('initial')).toBeTruthy()
})

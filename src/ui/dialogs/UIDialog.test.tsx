import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { type ReactNode, useState } from 'react'
import { expect, it, vi } from 'vitest'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { useInterruptControl } from '../layers/InterruptControlContext'
import { InterruptControlProvider } from '../layers/InterruptControlProvider'
import { DialogTitle } from './DialogTitle'
import { UIDialog, type UIDialogProps } from './UIDialog'

const titles = () => screen.queryAllByRole('heading').map((title) => title.textContent)

/** A dialog whose owner closes it when asked to. */
const Dialog = ({
  name,
  children,
  ...props
}: Partial<UIDialogProps> & { name: string; children?: ReactNode }) => {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <UIDialog isOpen={isOpen} close={() => setIsOpen(false)} {...props}>
      <DialogTitle>{name}</DialogTitle>
      {children}
    </UIDialog>
  )
}

function Push() {
  const { dismissAllActiveInterrupts } = useInterruptControl()
  return (
    <button type="button" onClick={dismissAllActiveInterrupts}>
      Push
    </button>
  )
}

function Page() {
  const [open, setOpen] = useState('')
  const renderDialog = (name: string, next: string) => (
    <UIDialog isOpen={open === name} close={() => setOpen('')}>
      <DialogTitle>{name}</DialogTitle>
      <button type="button" onClick={() => setOpen(next)}>
        Yes
      </button>
    </UIDialog>
  )
  return (
    <>
      <input />
      <button type="button" onClick={() => setOpen('Sure?')}>
        Ask
      </button>
      {renderDialog('Sure?', 'Really?')}
      {renderDialog('Really?', '')}
    </>
  )
}

/** Closes by itself, together with the question in it. */
function Settings({ onWillDismissQuestion }: { onWillDismissQuestion: () => void }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Open
      </button>
      <UIDialog isOpen={isOpen} onDidPresent={() => setIsOpen(false)}>
        <DialogTitle>Settings</DialogTitle>
        <Dialog name="Sure?" onWillDismiss={onWillDismissQuestion} />
      </UIDialog>
    </>
  )
}

/** A menu that closes together with the question that it has opened. */
function Menu() {
  const [openCount, setOpenCount] = useState(0)
  const renderDialog = (level: number, choice: string, nextCount: number) => (
    <UIDialog isOpen={openCount >= level}>
      <button type="button" onClick={() => setOpenCount(nextCount)}>
        {choice}
      </button>
    </UIDialog>
  )
  return (
    <>
      <button type="button" onClick={() => setOpenCount(1)}>
        More
      </button>
      {renderDialog(1, 'Block', 2)}
      {renderDialog(2, 'Yes', 0)}
    </>
  )
}

/** A dialog that removes the row that has opened it. */
function List() {
  const [isOpen, setIsOpen] = useState(false)
  const [isFull, setIsFull] = useState(true)
  const remove = () => {
    setIsFull(false)
    setIsOpen(false)
  }
  return (
    <div role="feed" tabIndex={-1}>
      {isFull && (
        <button type="button" onClick={() => setIsOpen(true)}>
          Row
        </button>
      )}
      <Dialog name="Remove?" isOpen={isOpen}>
        <button type="button" onClick={remove}>
          Yes
        </button>
      </Dialog>
    </div>
  )
}

const pressEscape = () => fireEvent.keyDown(document.activeElement!, { key: 'Escape' })

it('calls each of its callbacks once when it opens and closes', async () => {
  const told: string[] = []
  const callbacks = Object.fromEntries(
    ['onWillPresent', 'onDidPresent', 'onWillDismiss', 'onDidDismiss'].map((name) => [
      name,
      () => void told.push(name),
    ]),
  )
  const draw = (isOpen: boolean) => (
    <UIDialog isOpen={isOpen} {...callbacks}>
      Hello
    </UIDialog>
  )
  const { rerender } = render(draw(false))
  expect(told).toEqual([])

  rerender(draw(true))
  await waitFor(() => expect(told).toEqual(['onWillPresent', 'onDidPresent']))
  told.length = 0
  rerender(draw(false))
  await waitFor(() => expect(told).toEqual(['onWillDismiss', 'onDidDismiss']))

  told.length = 0
  rerender(draw(true))
  rerender(draw(false))
  await waitFor(() => expect(told).toEqual(['onWillPresent', 'onWillDismiss', 'onDidDismiss']))
})

it('closes on back presses, the newest dialog first', async () => {
  render(
    <>
      <Dialog name="Profile" hardwareBackPriority={200} />
      <Dialog name="Older" />
      <Dialog name="Newer" />
    </>,
  )
  for (const left of [['Profile', 'Older'], ['Profile'], []]) {
    act(() => void simulateIonBackEvent())
    await waitFor(() => expect(titles()).toEqual(left))
  }
})

it('is above the dialog around it, even if both open together', async () => {
  render(
    <Dialog name="Meetup">
      <Dialog name="Sure?" />
    </Dialog>,
  )
  const [meetup, question] = ['Meetup', 'Sure?'].map((name) => screen.getByRole('dialog', { name }))
  expect(meetup!.closest('[inert]')).toBeTruthy()
  expect(question!.closest('[inert]')).toBeNull()
  await waitFor(() => expect(document.activeElement).toBe(question))
})

it('is placed according to its type, even if that changes while it is open', () => {
  const { rerender } = render(<Dialog name="Share" type="drawer" />)
  const getPlace = () => {
    const dialog = screen.getByRole('dialog')
    return [dialog.className, dialog.parentElement!.style.cssText]
  }
  const place = getPlace()
  rerender(<Dialog key="another" name="Share" type="floating-center" />)
  expect(getPlace()).not.toEqual(place)
  rerender(<Dialog key="another" name="Share" type="drawer" />)
  expect(getPlace()).toEqual(place)
})

it('closes on a tap outside it only once it has slid in, and if that is allowed', async () => {
  const onDidPresent = vi.fn()
  render(<Dialog name="Hasty" onDidPresent={onDidPresent} />)
  const tapBeside = () => fireEvent.click(document.querySelector('[role=presentation]')!)
  tapBeside()
  expect(titles()).toEqual(['Hasty'])
  await waitFor(() => expect(onDidPresent).toHaveBeenCalled())
  tapBeside()
  await waitFor(() => expect(titles()).toEqual([]))
})

it('gives screen readers a way to close a drawer, since nobody can tap beside it with them', async () => {
  render(<Dialog name="Menu" type="drawer" />)
  act(() => screen.getByRole('button', { name: 'Close' }).click())
  await waitFor(() => expect(titles()).toEqual([]))
})

it('closes when all dialogs are dismissed, unless that is disabled', async () => {
  render(
    <InterruptControlProvider>
      <Push />
      <Dialog name="Question" />
      <Dialog name="Ban" disableGlobalDismiss />
    </InterruptControlProvider>,
  )
  fireEvent.click(screen.getByText('Push'))
  await waitFor(() => expect(titles()).toEqual(['Ban']))
})

it('makes the page inert while it is open, and then returns the focus', async () => {
  const { container } = render(<Page />)
  const button = screen.getByText('Ask')
  button.focus()
  fireEvent.click(button)

  const dialog = screen.getByRole('dialog', { name: 'Sure?' })
  await waitFor(() => expect(document.activeElement).toBe(dialog))
  expect(container.inert).toBe(true)

  pressEscape()
  await waitFor(() => expect(document.activeElement).toBe(button))
  expect(container.inert).toBe(false)
})

it('returns the focus to where it was before the dialog that it replaced', async () => {
  render(<Page />)
  const button = screen.getByText('Ask')
  button.focus()
  fireEvent.click(button)
  screen.getByText('Yes').focus()
  fireEvent.click(screen.getByText('Yes'))
  await waitFor(() => expect(titles()).toEqual(['Really?']))
  pressEscape()
  await waitFor(() => expect(document.activeElement).toBe(button))
})

it('returns the focus to where it was before the menu that closes with it', async () => {
  render(<Menu />)
  for (const name of ['More', 'Block', 'Yes']) {
    screen.getByText(name).focus()
    fireEvent.click(screen.getByText(name))
  }
  await waitFor(() => expect(document.activeElement).toBe(screen.getByText('More')))
})

it('moves the focus to the list if the row that opened the dialog is gone', async () => {
  render(<List />)
  screen.getByText('Row').focus()
  fireEvent.click(screen.getByText('Row'))
  fireEvent.click(screen.getByText('Yes'))
  await waitFor(() => expect(document.activeElement).toBe(screen.getByRole('feed')))
})

it('closes with the dialog around it, and returns the focus to where it was before both', async () => {
  const onWillDismiss = vi.fn()
  render(<Settings onWillDismissQuestion={onWillDismiss} />)
  const button = screen.getByText('Open')
  button.focus()
  fireEvent.click(button)
  expect(titles()).toEqual(['Settings', 'Sure?'])
  await waitFor(() => expect(titles()).toEqual([]))
  expect(onWillDismiss).toHaveBeenCalledOnce()
  expect(document.activeElement).toBe(button)
})

it('does not focus a text field that was left, and closes on Escape when nothing has the focus', async () => {
  render(<Page />)
  const field = screen.getByRole('textbox')
  field.focus()
  field.blur()
  // Not every browser gives the focus to a button that is tapped.
  fireEvent.pointerDown(screen.getByText('Ask'))
  fireEvent.click(screen.getByText('Ask'))
  screen.getByRole('dialog').blur()
  pressEscape()
  await waitFor(() => expect(titles()).toEqual([]))
  expect(document.activeElement).toBe(document.body)
})

it('leaves Escape to an input method that is composing a word', () => {
  const close = vi.fn()
  render(<Dialog name="Sure?" close={close} />)
  fireEvent.keyDown(document.body, { key: 'Escape', keyCode: 229 })
  expect(close).not.toHaveBeenCalled()
  pressEscape()
  expect(close).toHaveBeenCalledOnce()
})

import { act, fireEvent, render } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { UIDialog } from '../dialogs/UIDialog'
import { ErrorToastOnMount } from './ErrorToastOnMount'
import { type ToastIcon, type Toasts, useToast } from './ToastContext'
import { ToastProvider } from './ToastProvider'

let toasts: Toasts

const Screen = ({ failure }: { failure?: string }) => {
  toasts = useToast()
  return failure && <ErrorToastOnMount message={failure} />
}

const container = () => document.getElementById('default-toast-container')!
const shown = () => container().textContent
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

/** Requests toasts, whose code loads with the first one. */
const ask = async (show: () => void) => {
  act(show)
  await act(() => vi.dynamicImportSettled())
  await pass(0)
}

let rerender: (ui: ReactNode) => void

beforeEach(() => {
  vi.useFakeTimers()
  rerender = render(<Screen />, { wrapper: ToastProvider }).rerender
})
afterEach(() => vi.useRealTimers())

it('says that there is no network instead of a general apology', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValueOnce(false)
  await ask(() => toasts.showErrorToast('Sorry, something went wrong. Please try again.'))
  expect(shown()).toBe('You are offline')
})

it('shows one toast at a time, and only the first of the throttled ones in three seconds', async () => {
  const requests: Record<number, () => void> = {
    0: () => toasts.showErrorToast('A', true),
    100: () => toasts.showSuccessToast('S'),
    1000: () => toasts.showErrorToast('B', true),
    3500: () => toasts.showFeedbackToast('C', 'none', false, true),
  }
  let everyTenth = ''
  for (let ms = 0; ms < 8000; ms += 100) {
    const request = requests[ms]
    if (request) await ask(request)
    await pass(100)
    everyTenth += shown()
  }
  expect(everyTenth).toMatch(/^A{29,31}S{19,21}C{19,21}$/)
})

it('shows a repeated message only once, until three seconds after the last time', async () => {
  for (let taps = 0; taps < 8; taps++) {
    await ask(() => toasts.showErrorToast('Not invited'))
    await pass(500)
  }
  expect(shown()).toBe('Not invited')
  await pass(3000)
  await pass(500)
  expect(shown()).toBe('')
})

it('brings a toast back if its message is repeated while it is leaving', async () => {
  // With reduced motion, it would be gone at once.
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: false } as MediaQueryList)
  HTMLElement.prototype.animate = () => ({ cancel() {} }) as Animation
  const isLeaving = () => container().querySelector('[inert]') !== null
  await ask(() => toasts.showErrorToast('Not saved'))
  await pass(3050)
  expect(isLeaving()).toBe(true)
  await ask(() => toasts.showErrorToast('Not saved'))
  await pass(2900)
  expect(shown()).toBe('Not saved')
  expect(isLeaving()).toBe(false)
})

it('tells somebody who has put the phone away what has become of their actions once they are back', async () => {
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  await ask(() => toasts.showErrorToast('Sorry, something went wrong. Please try again.'))
  await pass(10_000)
  isHidden.mockReturnValue(false)
  isOnline.mockReturnValue(true)
  await ask(() => document.dispatchEvent(new Event('visibilitychange')))
  expect(shown()).toBe('Sorry, something went wrong. Please try again.')
})

it('a toast that can’t be shown makes way for the next', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const renderCustomContent = () => {
    throw new Error('Its code did not load')
  }
  await ask(() => {
    toasts.showMessageToast({ renderCustomContent })
    toasts.showErrorToast('Not saved')
  })
  expect(shown()).toBe('Not saved')
})

it('is announced by screen readers, and a failure at once', async () => {
  const status = container().querySelector('[role=status]')!
  await ask(() => toasts.showSuccessToast('Saved'))
  expect(status.textContent).toBe('Saved')
  await pass(2100)
  await ask(() => toasts.showErrorToast('Not saved'))
  expect(container().querySelector('[role=alert]')?.textContent).toBe('Not saved')
})

it('reports a failure that a screen renders, and again when it changes', async () => {
  const draw = (failure: string) => ask(() => rerender(<Screen failure={failure} />))
  await draw('No friends found')
  expect(shown()).toBe('No friends found')
  await pass(3000)
  await draw('No friends found')
  expect(shown()).toBe('')
  await draw('No clubs found')
  expect(shown()).toBe('No clubs found')
})

it.each([
  ['default', true],
  ['none', false],
  ['an unknown name', true],
])('feedback with the icon "%s" has a picture: %s', async (name, hasPicture) => {
  await ask(() => toasts.showFeedbackToast('Hello', name as ToastIcon))
  expect(Boolean(container().querySelector('svg'))).toBe(hasPicture)
})

it('can still be used over a dialog', async () => {
  await ask(() => toasts.showErrorToast('Not saved'))
  render(<UIDialog isOpen>Profile</UIDialog>)
  const reachable = [...document.body.children].filter((element) => !(element as HTMLElement).inert)
  expect(reachable.map((element) => element.textContent)).toEqual(['Not saved', 'Profile'])
})

describe('a message', () => {
  const toast = () => container().querySelector('[role=button]')!
  const drag = (distance: number) => {
    vi.spyOn(toast() as HTMLElement, 'offsetHeight', 'get').mockReturnValue(100)
    fireEvent.pointerDown(toast(), { clientY: 50 })
    fireEvent.pointerMove(toast(), { clientY: 50 + distance })
    fireEvent.pointerUp(toast())
    fireEvent.click(toast())
  }

  it.each([
    ['click', 'is tapped', () => fireEvent.click(toast())],
    ['click', 'is chosen by keyboard', () => fireEvent.keyDown(toast(), { key: 'Enter' })],
    ['dismiss', 'is dragged by half its height', () => drag(-50)],
    ['nothing', 'is dragged by less', () => drag(-49)],
    ['dismiss', 'has run out of time', () => pass(1000)],
  ])('calls %s when it %s', async (call, _, end) => {
    const calls: string[] = []
    await ask(() =>
      toasts.showMessageToast({
        headerText: 'A raid begins',
        duration: 1000,
        onClick: () => calls.push('click'),
        onDismiss: () => calls.push('dismiss'),
      }),
    )
    await end()
    await pass(900)
    expect(calls).toEqual(call === 'nothing' ? [] : [call])
    expect(shown()).toBe(call === 'nothing' ? 'A raid begins' : '')
  })

  it('names its source only if it has both a picture and a text', async () => {
    await ask(() => {
      toasts.showMessageToast({ srcImage: '/logo.png', messageText: 'One' })
      toasts.showMessageToast({ srcImage: '/logo.png', srcText: 'Morletta', messageText: 'Two' })
    })
    expect(container().querySelector('img')).toBeNull()
    await pass(5000)
    await pass(100)
    expect(shown()).toBe('MorlettaTwo')
    expect(container().querySelector('img')?.alt).toBe('Logo')
  })
})

import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { lazyPart } from '@/core/loading/lazyPart'
import { ToastContext } from '../toasts/ToastContext'
import { DialogTitle } from './DialogTitle'
import { UIDialog } from './UIDialog'
import { type DialogControls, useDialog } from './useDialog'

function Report({ route, ...controls }: DialogControls & { route: string }) {
  const [words, setWords] = useState('')
  return (
    <UIDialog {...controls}>
      <DialogTitle>{route}</DialogTitle>
      <input value={words} onChange={({ target }) => setWords(target.value)} />
      <button type="button" onClick={controls.close}>
        Close
      </button>
    </UIDialog>
  )
}

const load = vi.fn(async () => ({ default: Report }))
const showErrorToast = vi.fn()

function Routes() {
  const [LazyReport] = useState(() => lazyPart(load))
  const { open, dialog } = useDialog((route: string, controls) => <LazyReport route={route} {...controls} />)
  return (
    <>
      {['Harbour', 'Mill'].map((route) => (
        <button key={route} type="button" onClick={() => open(route)}>
          {route}
        </button>
      ))}
      {dialog}
    </>
  )
}

const draw = () =>
  render(
    <ToastContext value={{ showErrorToast } as never}>
      <Routes />
    </ToastContext>,
  )
const tap = (name: string) => fireEvent.click(screen.getAllByRole('button', { name, hidden: true }).at(-1)!)
const titles = () => screen.queryAllByRole('heading', { hidden: true }).map((title) => title.textContent)

beforeEach(() => void showErrorToast.mockClear())

it('opens once for several quick taps, and is unmounted once it has left the screen', async () => {
  draw()
  tap('Harbour')
  tap('Harbour')
  await waitFor(() => expect(titles()).toEqual(['Harbour']))
  tap('Close')
  await waitFor(() => expect(titles()).toEqual([]))
})

it('mounts a new dialog at each opening, even while the last one is still closing', async () => {
  draw()
  tap('Harbour')
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'A tree lies there' } })
  tap('Close')
  tap('Harbour')
  const fields = await waitFor(() => screen.getAllByRole<HTMLInputElement>('textbox', { hidden: true }))
  expect(fields.at(-1)!.value).toBe('')
  await waitFor(() => expect(titles()).toEqual(['Harbour']))
})

it('says that its code has failed to load, and can be opened again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  load
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
  draw()
  tap('Mill')
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  // A failed download is only tried again after at least a second.
  await new Promise((passed) => setTimeout(passed, 1100))
  tap('Mill')
  await waitFor(() => expect(titles()).toEqual(['Mill']))
})

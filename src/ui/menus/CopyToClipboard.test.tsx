import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { CopyToClipboard } from './CopyToClipboard'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const refuse = () => Promise.reject(new Error('Not allowed'))

it.each([
  { text: 'FIRE', way: 'the clipboard', write: async () => {}, command: false, isCopied: true },
  { text: 'FIRE', way: 'the older method', write: refuse, command: true, isCopied: true },
  { text: 'FIRE', way: 'no method', write: refuse, command: false, isCopied: false },
  { text: '', way: 'the clipboard', write: async () => {}, command: true, isCopied: false },
])('copying $text with $way succeeds: $isCopied', async ({ text, write, command, isCopied }) => {
  vi.stubGlobal('navigator', { clipboard: { writeText: write } })
  document.execCommand = () => command
  const onSuccessfulCopy = vi.fn()
  const onFailToCopy = vi.fn()
  render(
    <CopyToClipboard textToCopy={text} onSuccessfulCopy={onSuccessfulCopy} onFailToCopy={onFailToCopy}>
      {({ copyStateStr }) => copyStateStr}
    </CopyToClipboard>,
  )
  await act(async () => fireEvent.click(screen.getByText('COPY')))
  await act(() => vi.advanceTimersByTimeAsync(1400))
  expect(Boolean(screen.queryByText('COPIED'))).toBe(isCopied)
  expect([onSuccessfulCopy, onFailToCopy].map(({ mock }) => mock.calls.length)).toEqual(
    isCopied ? [1, 0] : [0, 1],
  )
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(screen.getByText('COPY')).toBeTruthy()
})

import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { lazyPart } from './lazyPart'
import { lazyView } from './lazyView'

const Park = () => <p>Park</p>
const missing = () => Promise.reject(new TypeError('Failed to fetch dynamically imported module'))

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response())
})
afterEach(() => vi.useRealTimers())

it('retries a failed download, and draws what was loaded ahead at once', async () => {
  const load = vi.fn(async () => ({ default: Park })).mockImplementationOnce(missing)
  const View = lazyView(load)
  const loading = View.preload()
  await vi.advanceTimersByTimeAsync(1000)
  await loading
  render(<View />)
  expect(screen.getByText('Park')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})

it('draws a screen when its code comes', async () => {
  const complain = vi.spyOn(console, 'error')
  const View = lazyView(async () => ({ default: Park }))
  await act(async () => render(<View />))
  expect(screen.getByText('Park')).toBeTruthy()
  expect(complain).not.toHaveBeenCalled()
})

it('re-renders a part only for new props', async () => {
  const Name = vi.fn(({ name }: { name: string }) => name)
  const Part = lazyPart(async () => ({ default: Name }))
  await Part.preload()
  const { rerender } = render(<Part name="Ada" />)
  rerender(<Part name="Ada" />)
  expect(Name).toHaveBeenCalledOnce()
  rerender(<Part name="Bruno" />)
  expect(screen.getByText('Bruno')).toBeTruthy()
})

it('reloads the page for code that is gone, but only once', async () => {
  const reload = vi.spyOn(window.location, 'replace').mockReturnValue()
  window.history.replaceState(null, '', '/clubs?a=1')
  lazyView<{ default: typeof Park }>(missing).preload()
  await vi.advanceTimersByTimeAsync(1000)
  expect(reload).toHaveBeenCalledExactlyOnceWith(`${window.location.origin}/clubs?a=1`)

  const outcome = expect(lazyView<{ default: typeof Park }>(missing).preload()).rejects.toThrow(
    'Failed to fetch',
  )
  await vi.advanceTimersByTimeAsync(1000)
  await outcome
  expect(reload).toHaveBeenCalledOnce()
})

it.each([
  ['while offline', () => vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)],
  ['when nothing comes through', () => vi.mocked(window.fetch).mockRejectedValue(new TypeError())],
  ['when no answer comes', () => vi.mocked(window.fetch).mockReturnValue(new Promise(() => {}))],
  [
    'when the server fails',
    () => vi.mocked(window.fetch).mockResolvedValue(new Response('', { status: 503 })),
  ],
])('keeps the page %s, and loads again when somebody tries later', async (_, lose) => {
  const reload = vi.spyOn(window.location, 'replace').mockReturnValue()
  lose()
  const load = vi.fn(async () => ({ default: Park }))
  const View = lazyView(load.mockImplementationOnce(missing).mockImplementationOnce(missing))
  const outcome = expect(View.preload()).rejects.toThrow('Failed to fetch')
  await vi.advanceTimersByTimeAsync(6000)
  await outcome
  expect(reload).not.toHaveBeenCalled()

  await vi.advanceTimersByTimeAsync(1000)
  await View.preload()
  render(<View />)
  expect(screen.getByText('Park')).toBeTruthy()
})

it('keeps the page when the network comes back just after the second try', async () => {
  const reload = vi.spyOn(window.location, 'replace').mockReturnValue()
  const load = vi.fn(async () => ({ default: Park }))
  const View = lazyView(load.mockImplementationOnce(missing).mockImplementationOnce(missing))
  const loading = View.preload()
  await vi.advanceTimersByTimeAsync(1000)
  expect((await loading).default).toBe(Park)
  expect(reload).not.toHaveBeenCalled()
})

it('loads again as soon as the network is back', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  const load = vi.fn(async () => ({ default: Park }))
  const View = lazyView(load.mockImplementationOnce(missing).mockImplementationOnce(missing))
  const outcome = expect(View.preload()).rejects.toThrow('Failed to fetch')
  await vi.advanceTimersByTimeAsync(1000)
  await outcome
  window.dispatchEvent(new Event('online'))
  await act(async () => render(<View />))
  expect(screen.getByText('Park')).toBeTruthy()
  // By now, the earlier failure is forgotten and must not discard the loaded code.
  await vi.advanceTimersByTimeAsync(1000)
  await View.preload()
  expect(load).toHaveBeenCalledTimes(3)
})

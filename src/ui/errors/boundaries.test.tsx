import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { lazyView } from '@/core/loading/lazyView'
import { TimeMs } from '@/core/time/TimeMs'
import { UIErrorBoundary } from './UIErrorBoundary'
import { UIErrorBoundarySilent } from './UIErrorBoundarySilent'

const failure = new Error('No such club')
let isBroken = true

function Club() {
  if (isBroken) throw failure
  return 'Night owls'
}

const Named = ({ club }: { club: { name: string | null }; onClick: () => void }) => club.name!.toUpperCase()

/** React logs caught errors as well, but always with further arguments. Our reports have only the error. */
const countReports = () =>
  vi.mocked(console.error).mock.calls.filter((call) => call.length === 1 && call[0] === failure).length

beforeEach(() => {
  isBroken = true
  vi.spyOn(console, 'error').mockReturnValue()
})

it('says sorry for a part that fails to render, with a retry button if it can be retried', () => {
  render(
    <UIErrorBoundary onRetry={(clearError) => clearError()}>
      <Club />
    </UIErrorBoundary>,
  )
  expect(countReports()).toBe(1)

  fireEvent.click(screen.getByText('Retry'))
  expect(countReports(), 'failed again, reported again').toBe(2)

  isBroken = false
  fireEvent.click(screen.getByText('Retry'))
  expect(screen.getByText('Night owls')).toBeTruthy()
})

it('offers no button without a retry', () => {
  render(
    <UIErrorBoundary>
      <Club />
    </UIErrorBoundary>,
  )
  expect(screen.getByRole('alert').querySelector('button')).toBeNull()
})

it('shows nothing in place of a part that the screen can do without', () => {
  const { container } = render(
    <UIErrorBoundarySilent>
      <Club />
    </UIErrorBoundarySilent>,
  )
  expect(container.innerHTML).toBe('')
  expect(countReports()).toBe(1)
})

it('tries again when the data change, and only then', () => {
  const draw = (name: string | null) => (
    <UIErrorBoundarySilent>
      <Named club={{ name }} onClick={() => {}} />
    </UIErrorBoundarySilent>
  )
  const { container, rerender } = render(draw(null))
  const count = vi.mocked(console.error).mock.calls.length
  rerender(draw(null))
  expect(console.error).toHaveBeenCalledTimes(count)
  rerender(draw('Night owls'))
  expect(container.innerHTML).toBe('NIGHT OWLS')
})

it.each([UIErrorBoundary, UIErrorBoundarySilent])(
  'tries again what has failed once the network is back',
  (Boundary) => {
    render(
      <Boundary>
        <Club />
      </Boundary>,
    )
    isBroken = false
    act(() => void window.dispatchEvent(new Event('online')))
    expect(screen.getByText('Night owls')).toBeTruthy()
  },
)

it('shows a screen with missing code as soon as the server answers again', async () => {
  vi.useFakeTimers()
  const ask = vi.spyOn(window, 'fetch').mockResolvedValue(new Response('', { status: 503 }))
  const missing = () => Promise.reject(new TypeError('Failed to fetch dynamically imported module'))
  const load = vi.fn(async () => ({ default: () => 'Night owls' }))
  const View = lazyView(load.mockImplementationOnce(missing).mockImplementationOnce(missing))
  await act(async () =>
    render(
      <UIErrorBoundary>
        <View />
      </UIErrorBoundary>,
    ),
  )
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.SECOND))
  expect(screen.getByRole('alert')).toBeTruthy()
  ask.mockResolvedValue(new Response())
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE))
  expect(screen.getByText('Night owls')).toBeTruthy()
  vi.useRealTimers()
})

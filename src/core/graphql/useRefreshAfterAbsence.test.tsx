import { act, render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { QuillmarPageProvider } from '../navigation/page/QuillmarPageProvider'
import { TimeMs } from '../time/TimeMs'
import { QueryViewContext } from './QueryViewContext'
import { useRefreshAfterAbsence } from './useRefreshAfterAbsence'

function Part() {
  useRefreshAfterAbsence()
  return null
}

it('refreshes once when somebody comes back after a while, from another page or another app', () => {
  vi.useFakeTimers()
  const refresh = vi.fn(async () => true)
  const controls = { refresh, getSentAt: () => 0, loadAfter: async () => 'loaded' as const }
  const draw = (isInteractive: boolean) => (
    <QueryViewContext value={controls}>
      <QuillmarPageProvider isActivePage={isInteractive} pageId="page">
        <Part />
      </QuillmarPageProvider>
    </QueryViewContext>
  )
  const { rerender } = render(draw(false))
  const isHidden = vi.spyOn(document, 'hidden', 'get')
  const showPage = (isShown: boolean) => rerender(draw(isShown))
  const showApp = (isShown: boolean) => {
    isHidden.mockReturnValue(!isShown)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }

  for (const [show, minutes, times] of [
    // It has been loaded beneath another page.
    [showPage, 60, 1],
    [showApp, 0.5, 1],
    [showApp, 60, 2],
    [showPage, 0.5, 2],
    [showPage, 60, 3],
  ] as const) {
    show(false)
    vi.advanceTimersByTime(minutes * TimeMs.MINUTE)
    show(true)
    vi.advanceTimersByTime(TimeMs.HOUR)
    expect(refresh, `${show.name} after ${minutes} minutes`).toHaveBeenCalledTimes(times)
  }
})

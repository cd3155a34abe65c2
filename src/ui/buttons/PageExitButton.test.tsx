import { render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { ExitInvalidationContext } from '@/core/navigation/tab-bar/ExitInvalidationContext'
import { PageExitButton } from './PageExitButton'

it('outranks other pages’ docks while its page is in front, and tells the tab bar about each change', () => {
  const invalidateCurrentExit = vi.fn()
  const draw = (isInteractive: boolean) => (
    <ExitInvalidationContext value={{ lastExitUpdatedAt: 0, invalidateCurrentExit }}>
      <QuillmarPageProvider isActivePage={isInteractive} pageId="page">
        <PageExitButton />
      </QuillmarPageProvider>
    </ExitInvalidationContext>
  )
  const { rerender } = render(draw(false))
  const dock = document.querySelector('[data-attr-main-fabs-exit="main-fabs-exit"]')!
  expect(dock.getAttribute('data-attr-priority')).toBe('5')
  rerender(draw(true))
  expect(dock.getAttribute('data-attr-priority')).toBe('10')
  expect(invalidateCurrentExit).toHaveBeenCalledTimes(2)
})

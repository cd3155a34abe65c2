import { act, renderHook, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from './ToastProvider'
import { useReportFailure } from './useReportFailure'

it('reports a failure by its names and shows the text, and returns the same function each time', async () => {
  const report = vi.fn()
  vi.stubGlobal('gtag', report)
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { result, rerender } = renderHook(() => useReportFailure('BlockDialog'), { wrapper: ToastProvider })
  const reportFailure = result.current
  act(() => reportFailure('BlockMutation', 'block', {}, 'Not blocked'))
  const description = 'error BlockMutation during block() in BlockDialog: {}'
  expect(report).toHaveBeenCalledWith('event', 'exception', { description, fatal: false })
  await screen.findByText('Not blocked')
  rerender()
  expect(result.current).toBe(reportFailure)
})

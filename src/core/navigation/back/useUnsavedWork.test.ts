import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { reloadPage } from '../../loading/reloadPage'
import { useUnsavedWork } from './useUnsavedWork'

/** Whether the browser asks the person before the page closes. */
const isAskedOnClosing = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))

it('asks people before they close a page with unsaved work, but not when the app itself reloads it', () => {
  const { rerender } = renderHook(useUnsavedWork, { initialProps: false })
  expect(isAskedOnClosing()).toBe(false)
  rerender(true)
  expect(isAskedOnClosing()).toBe(true)

  vi.spyOn(window.location, 'replace').mockReturnValue()
  reloadPage()
  expect(isAskedOnClosing()).toBe(false)
})

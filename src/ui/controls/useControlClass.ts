import { type RefCallback, useCallback } from 'react'
import './ionic'

/**
 * Puts classes on a control, as its `ref`. Controls keep classes of their own on their element, which a
 * change of React's `className` would wipe out, so theirs don't take it.
 */
export const useControlClass = (className = ''): RefCallback<HTMLElement> =>
  useCallback(
    (element: HTMLElement) => {
      const names = className.split(' ').filter(Boolean)
      element.classList.add(...names)
      return () => element.classList.remove(...names)
    },
    [className],
  )

import { type RefCallback, useCallback } from 'react'
import './ionic'

/**
 * Adds classes to an Ionic control, as its `ref`. The controls keep their own classes on the same element, which a
 * change of React's `className` would remove, so they don't accept that.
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

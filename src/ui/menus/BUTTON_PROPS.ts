import type { KeyboardEvent } from 'react'

/** Makes a button of an element that holds more than a real one may. It also needs an `onClick`. */
export const BUTTON_PROPS = {
  role: 'button',
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const isForContent = event.target !== event.currentTarget
    if (isForContent || event.repeat || (event.key !== 'Enter' && event.key !== ' ')) return
    // The space bar would scroll the page as well.
    event.preventDefault()
    event.currentTarget.click()
  },
}

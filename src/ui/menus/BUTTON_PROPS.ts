import type { KeyboardEvent } from 'react'

/** Makes an element act as a button when its content isn't allowed in a `<button>`. It also needs an `onClick`. */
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

import type { KeyboardEvent } from 'react'

/** Makes an element act as a button when its content isn't allowed in a `<button>`. It also needs an `onClick`. */
export const BUTTON_PROPS = {
  role: 'button',
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const shouldScrollContent = event.target !== event.currentTarget
    if (shouldScrollContent || event.repeat || (event.key !== 'Enter' && event.key !== ' ')) return
    // The space bar would scroll the page as well.
    event.preventDefault()
    event.currentTarget.click()
  },
}

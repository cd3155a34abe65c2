import type { MouseEvent } from 'react'

/** For what is pressed while somebody writes: the editor keeps the focus, and so the phone keeps its keyboard open. */
export const keepFocus = (event: MouseEvent): void => event.preventDefault()

import type { MouseEvent } from 'react'

/** For what is pressed while somebody is writing: the editor keeps the focus, so the phone keeps its keyboard open. */
export const keepFocus = (event: MouseEvent): void => event.preventDefault()

import { createContext } from 'react'

/** False inside a page that stays mounted behind another one. Slides and dialogs over the page don't count. */
export const IsInFrontContext = createContext(true)

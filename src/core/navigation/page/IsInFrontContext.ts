import { createContext } from 'react'

/** False inside a page that stays mounted while another one is in front. Slides and dialogs over it don't count. */
export const IsInFrontContext = createContext(true)

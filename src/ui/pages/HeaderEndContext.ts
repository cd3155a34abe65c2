import { createContext } from 'react'

/** Where the header of the pane has its end: null until it is there, undefined without a header. */
export const HeaderEndContext = createContext<HTMLElement | null | undefined>(undefined)

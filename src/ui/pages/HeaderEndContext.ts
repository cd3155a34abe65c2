import { createContext } from 'react'

/** The element at the end of the pane's header: null until it is mounted, undefined without a header. */
export const HeaderEndContext = createContext<HTMLElement | null | undefined>(undefined)

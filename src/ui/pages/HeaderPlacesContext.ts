import { createContext } from 'react'

interface HeaderPlaces {
  /** Null until it is mounted. */
  start: HTMLElement | null
  /** Right before the title. */
  picture: HTMLElement | null
  end: HTMLElement | null
}

/** Where the pane's content can draw into its header: undefined without a header. */
export const HeaderPlacesContext = createContext<HeaderPlaces | undefined>(undefined)

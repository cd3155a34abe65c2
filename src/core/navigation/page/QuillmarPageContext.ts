import { createContext, useContext } from 'react'

export interface QuillmarPage {
  /** The app is at the page's address; other pages stay mounted, but hidden. A slide may still cover the page. */
  isActivePage: boolean
  /** Whether this is the page that the person is looking at. */
  isInteractive: boolean
  getPageEl: () => HTMLElement | null
}

export const QuillmarPageContext = createContext<QuillmarPage>({
  isActivePage: false,
  isInteractive: false,
  getPageEl: () => null,
})

/** The page around a component. Outside of any page, nothing is interactive. */
export const useQuillmarPage = (): QuillmarPage => useContext(QuillmarPageContext)

import { createContext, useContext } from 'react'

export interface QuillmarPage {
  /** The address is the page's own; hidden pages stay mounted. Another page may still have slid in over it. */
  isActivePage: boolean
  /** The page is the one that the person looks at. */
  isInteractive: boolean
  getPageEl: () => HTMLElement | null
}

export const QuillmarPageContext = createContext<QuillmarPage>({
  isActivePage: false,
  isInteractive: false,
  getPageEl: () => null,
})

/** The page around a component. Outside any page nothing is interactive. */
export const useQuillmarPage = (): QuillmarPage => useContext(QuillmarPageContext)

import { createContext, useContext } from 'react'

export interface QuillmarPage {
  /** The page is the one that the person looks at; hidden pages stay mounted. */
  isInteractive: boolean
  getPageEl: () => HTMLElement | null
}

export const QuillmarPageContext = createContext<QuillmarPage>({
  isInteractive: false,
  getPageEl: () => null,
})

/** The page around a component. Outside any page nothing is interactive. */
export const useQuillmarPage = (): QuillmarPage => useContext(QuillmarPageContext)

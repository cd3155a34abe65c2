import { createContext, useContext, useLayoutEffect } from 'react'

type SetTitle = (title: string | undefined) => void

export const PageTitleContext = createContext<SetTitle>(() => {})

/** Gives the pane around it another title, which only its content knows. The pane's own one stands there until then. */
export function usePageTitle(title: string): void {
  const setTitle = useContext(PageTitleContext)
  useLayoutEffect(() => {
    setTitle(title)
    return () => setTitle(undefined)
  }, [setTitle, title])
}

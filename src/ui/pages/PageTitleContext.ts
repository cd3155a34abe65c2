import { createContext, useContext, useLayoutEffect } from 'react'

type SetTitle = (title: string | undefined) => void

export const PageTitleContext = createContext<SetTitle>(() => {})

/** Gives the surrounding pane a title that only its content knows. Until then, the pane shows its own title. */
export function usePageTitle(title: string): void {
  const setTitle = useContext(PageTitleContext)
  useLayoutEffect(() => {
    setTitle(title)
    return () => setTitle(undefined)
  }, [setTitle, title])
}

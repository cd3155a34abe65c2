import { createContext, useContext, useEffect } from 'react'

interface AppLink {
  openQRCodeDownloadDialog: () => void
  setAppLink: (link: string | undefined) => void
}

export const AppLinkContext = createContext<AppLink>({
  openQRCodeDownloadDialog() {},
  setAppLink() {},
})

/**
 * Lets everything on the page that leads to the app lead to the same thing there, which only the page's content knows.
 * Returns the function that offers the app.
 */
export function useAppLink(link: string): () => void {
  const { openQRCodeDownloadDialog, setAppLink } = useContext(AppLinkContext)
  useEffect(() => {
    setAppLink(link)
    return () => setAppLink(undefined)
  }, [setAppLink, link])
  return openQRCodeDownloadDialog
}

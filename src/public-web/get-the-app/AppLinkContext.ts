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
 * Makes every link to the app on the page lead to the same place in it, which only the page's content knows. Returns
 * the function that offers the app.
 */
export function useAppLink(link: string): () => void {
  const { openQRCodeDownloadDialog, setAppLink } = useContext(AppLinkContext)
  useEffect(() => {
    setAppLink(link)
    return () => setAppLink(undefined)
  }, [setAppLink, link])
  return openQRCodeDownloadDialog
}

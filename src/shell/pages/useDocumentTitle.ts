import { useEffect } from 'react'

const APP = 'Quillmar'

/** Puts the page's name in the browser's title. Analytics get that title, so it must not contain anybody's name. */
export function useDocumentTitle(page: string | undefined): void {
  useEffect(() => {
    document.title = page ? `${page} – ${APP}` : APP
    return () => {
      document.title = APP
    }
  }, [page])
}

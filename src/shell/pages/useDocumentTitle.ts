import { useEffect } from 'react'

const APP = 'Quillmar'

/** Names the page in the browser's title. Analytics get that title, so nobody's name belongs there. */
export function useDocumentTitle(page: string | undefined): void {
  useEffect(() => {
    document.title = page ? `${page} – ${APP}` : APP
    return () => {
      document.title = APP
    }
  }, [page])
}

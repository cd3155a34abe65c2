import { useLayoutEffect, useMemo, useRef } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useRouter } from '@/core/navigation/useRouter'
import { mergeQuery, type QueryInput } from '@/core/url/query'

/**
 * Writes into the page's address what the map shows, so that a reload and a link show the same. It leaves no step in
 * the history, and the address of another page alone.
 */
export function useMapAddress(): (values: QueryInput) => void {
  const { location, navigate } = useRouter()
  const { isInteractive } = useQuillmarPage()
  const page = useRef({ search: location.search, isInteractive })
  // Only once the router has followed: until then, what was written last is newer than what it shows.
  useLayoutEffect(() => {
    page.current.search = location.search
  }, [location])
  // At once: the map may still come to rest while its page is left, and would write into the next page's address.
  useLayoutEffect(() => {
    page.current.isInteractive = isInteractive
  }, [isInteractive])
  return useMemo(
    () => (values) => {
      if (!page.current.isInteractive) return
      const search = `?${mergeQuery(values, page.current.search)}`
      page.current.search = search
      navigate({ search }, { replace: true })
    },
    [navigate],
  )
}

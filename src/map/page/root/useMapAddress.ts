import { useLayoutEffect, useMemo, useRef } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useRouter } from '@/core/navigation/useRouter'
import { mergeQuery, type QueryInput } from '@/core/url/query'

/**
 * Returns a function that writes the map's state into the page's address, so that a reload and a link show the same. It
 * adds no step to the history, and does nothing while another page is open.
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

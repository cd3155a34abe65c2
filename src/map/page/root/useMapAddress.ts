import { useLayoutEffect, useMemo, useRef } from 'react'
import { useReadLocation } from '@/core/navigation/useNavigate'
import { useRouter } from '@/core/navigation/useRouter'
import { mergeQuery, type QueryInput } from '@/core/url/query'

/**
 * Returns a function that writes the map's state into the page's address, so that a reload and a link show the same. It
 * adds no step to the history, and does nothing while another page is open.
 */
export function useMapAddress(): (values: QueryInput) => void {
  const { location, navigate } = useRouter()
  const readLocation = useReadLocation()
  const page = useRef(location)
  // Only once the router has followed: until then, what was written last is newer than what it shows.
  useLayoutEffect(() => {
    page.current = location
  }, [location])
  return useMemo(
    () => (values) => {
      // The map may come to rest while the next page is already opening, whose address is not the map's to change.
      if (readLocation().pathname !== page.current.pathname) return
      const search = `?${mergeQuery(values, page.current.search)}`
      page.current = { ...page.current, search }
      navigate({ search }, { replace: true })
    },
    [navigate, readLocation],
  )
}

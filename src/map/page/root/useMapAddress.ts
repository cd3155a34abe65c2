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
  const path = useRef(location.pathname)
  useLayoutEffect(() => {
    path.current = location.pathname
  }, [location])
  return useMemo(
    () => (values) => {
      // The map may come to rest while a link is already opening: another page, or an object on this one.
      const { pathname, search } = readLocation()
      if (pathname !== path.current) return
      navigate({ search: `?${mergeQuery(values, search)}` }, { replace: true })
    },
    [navigate, readLocation],
  )
}

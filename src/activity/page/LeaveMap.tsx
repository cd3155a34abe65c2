import { useEffect } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getActivityCenterPath, isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'

/** Sends people to the list when they open a map that they have no access to. */
export function LeaveMap() {
  const { location, navigate } = useRouter()
  const { pathname } = location
  const { isInteractive } = useQuillmarPage()
  // Runs for each path: after a switch from another channel's map, the address follows, and names this map.
  useEffect(() => {
    if (isInteractive && isMapPath(pathname)) navigate(getActivityCenterPath(), { replace: true })
  }, [isInteractive, pathname, navigate])
  return null
}

import { useEffect } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getActivityCenterPath, isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'

/** Sends people to the list when they open a map that they have no access to. */
export function LeaveMap() {
  const { location, navigate } = useRouter()
  const isAtMap = useQuillmarPage().isInteractive && isMapPath(location.pathname)
  useEffect(() => {
    if (isAtMap) navigate(getActivityCenterPath(), { replace: true })
  }, [isAtMap, navigate])
  return null
}

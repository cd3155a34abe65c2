import { useEffect } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getActivityCenterPath, isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'

/** Leads to the list who comes to a map that is closed to them. */
export function LeaveMap() {
  const { location, navigate } = useRouter()
  const isAtMap = useQuillmarPage().isInteractive && isMapPath(location.pathname)
  useEffect(() => {
    if (isAtMap) navigate(getActivityCenterPath(), { replace: true })
  }, [isAtMap, navigate])
  return null
}

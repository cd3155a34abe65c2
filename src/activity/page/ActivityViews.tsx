import { type ReactNode, useState } from 'react'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { isMapPath, LIST_PATHS, MAP_PATHS } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { PageContent } from '@/ui/pages/PageContent'
import styles from './ActivityViews.module.css'

interface Props {
  map: ReactNode
  list: ReactNode
}

/** Mounts each view at its first visit and keeps it, so that it stays as the person has left it. */
export function ActivityViews({ map, list }: Props) {
  const isMap = isMapPath(useRouter().location.pathname)
  const [visited, setVisited] = useState({ map: isMap, list: !isMap })
  if (!visited[isMap ? 'map' : 'list']) setVisited({ map: true, list: true })
  return (
    <div className={styles.views}>
      {visited.map && (
        <RouteMatchedPage paths={MAP_PATHS}>
          <PageContent>{map}</PageContent>
        </RouteMatchedPage>
      )}
      {visited.list && (
        <RouteMatchedPage paths={LIST_PATHS}>
          <PageContent>{list}</PageContent>
        </RouteMatchedPage>
      )}
    </div>
  )
}

import type { ReactNode } from 'react'
import { VisitedPage } from '@/core/navigation/page/VisitedPage'
import { LIST_PATHS, MAP_PATHS } from '@/core/navigation/routes/activityCenterPaths'
import { PageContent } from '@/ui/pages/PageContent'
import styles from './ActivityViews.module.css'

interface Props {
  map: ReactNode
  list: ReactNode
}

export const ActivityViews = ({ map, list }: Props) => (
  <div className={styles.views}>
    <VisitedPage paths={MAP_PATHS}>
      <PageContent>{map}</PageContent>
    </VisitedPage>
    <VisitedPage paths={LIST_PATHS}>
      <PageContent>{list}</PageContent>
    </VisitedPage>
  </div>
)

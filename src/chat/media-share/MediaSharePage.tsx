import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { PageContent } from '@/ui/pages/PageContent'
import { ExperienceMediaSharePageMainContent } from './ExperienceMediaSharePageMainContent'

/** For each photo that is handed over, the app comes here once more, and all begins anew. */
export default function MediaSharePage() {
  const { key } = useRouter().location
  return (
    <RouteMatchedPage paths={[ExperienceRoutes.mediaShare]}>
      <PageContent>
        <ExperienceMediaSharePageMainContent key={key} />
      </PageContent>
    </RouteMatchedPage>
  )
}

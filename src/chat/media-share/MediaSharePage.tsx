import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { PageContent } from '@/ui/pages/PageContent'
import { ExperienceMediaSharePageMainContent } from './ExperienceMediaSharePageMainContent'

/** Each photo that is handed over opens this page again, and everything starts afresh. */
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

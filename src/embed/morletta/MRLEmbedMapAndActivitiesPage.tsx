import ActivitiesOfHostGame from '@/activity/page/ActivitiesOfHostGame'
import { ActivitiesPane } from '@/activity/page/ActivitiesPane'
import { PageContent } from '@/ui/pages/PageContent'
import { MapAndActivitiesPageMainContentMRL } from './MapAndActivitiesPageMainContentMRL'

/** The game's own map and list. */
export const MRLEmbedMapAndActivitiesPage = () => (
  <PageContent>
    <ActivitiesPane>
      <ActivitiesOfHostGame>
        {(channel) => <MapAndActivitiesPageMainContentMRL realityChannel={channel} />}
      </ActivitiesOfHostGame>
    </ActivitiesPane>
  </PageContent>
)

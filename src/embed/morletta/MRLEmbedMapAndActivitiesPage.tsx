import ActivitiesOfHostGame from '@/activity/page/ActivitiesOfHostGame'
import { ActivitiesPane } from '@/activity/page/ActivitiesPane'
import { EmbedExitButton } from './EmbedExitButton'
import { MapAndActivitiesPageMainContentMRL } from './MapAndActivitiesPageMainContentMRL'

/** The game's own map and list. */
export const MRLEmbedMapAndActivitiesPage = () => (
  <>
    <ActivitiesPane>
      <ActivitiesOfHostGame>
        {(channel) => <MapAndActivitiesPageMainContentMRL realityChannel={channel} />}
      </ActivitiesOfHostGame>
    </ActivitiesPane>
    <EmbedExitButton />
  </>
)

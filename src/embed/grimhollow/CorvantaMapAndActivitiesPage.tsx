import ActivitiesOfHostGame from '@/activity/page/ActivitiesOfHostGame'
import { ActivitiesPane } from '@/activity/page/ActivitiesPane'
import { LeaveMap } from '@/activity/page/LeaveMap'
import { RealityChannelActivityCenterPage } from '@/activity/page/lazyViews'
import { PageContent } from '@/ui/pages/PageContent'
import { CorvantaExitButton } from './CorvantaExitButton'

/** What is happening around the player in Grimhollow, as a list. There is no map. */
export const CorvantaMapAndActivitiesPage = () => (
  <>
    <CorvantaExitButton />
    <LeaveMap />
    <PageContent>
      <ActivitiesPane>
        <ActivitiesOfHostGame>
          {(channel) => <RealityChannelActivityCenterPage selectedRealityChannel={channel} />}
        </ActivitiesOfHostGame>
      </ActivitiesPane>
    </PageContent>
  </>
)

import { graphql } from 'react-relay'
import type { NearbyPostsSection_mapObjects$key } from '@/__generated__/NearbyPostsSection_mapObjects.graphql'
import type { NearbyPostsSection_me$key } from '@/__generated__/NearbyPostsSection_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UINavPane } from '@/ui/slides/UINavPane'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { ActivityCenterSlidePortal } from '../frame/slides/ActivityCenterSlidePortal'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import styles from './NearbyPostsSection.module.css'
import { PostList } from './PostList'

const { VIEW_ALL_POSTS } = ActivityCenterSlideId

const FIRST_POSTS = 3

interface Props {
  me: NearbyPostsSection_me$key
  /** Map objects with a post that is not hidden from the person. There is at least one. */
  mapObjects: NearbyPostsSection_mapObjects$key
  /** The channel on whose map a post's place opens. */
  realityChannelId: string
}

/** What people have posted near the person. */
export function NearbyPostsSection({ realityChannelId, ...props }: Props) {
  const { t } = useTranslation()
  const { showView, hideView } = useActivityCenterView()
  const mapObjects = useFragmentData(
    graphql`
      fragment NearbyPostsSection_mapObjects on MapObject @relay(plural: true) {
        ...PostList_mapObjects
      }
    `,
    props.mapObjects,
  )
  const me = useFragmentData(
    graphql`
      fragment NearbyPostsSection_me on User {
        ...PostList_me
      }
    `,
    props.me,
  )
  return (
    <ActivitySectionRoot>
      <ActivitySectionHeader title={t('NEARBY_POSTS')} onClickViewAll={() => showView(VIEW_ALL_POSTS)} />
      <PostList mapObjects={mapObjects.slice(0, FIRST_POSTS)} me={me} realityChannelId={realityChannelId} />
      <ActivityCenterSlidePortal slideId={VIEW_ALL_POSTS}>
        <UINavPane title={t('NEARBY_POSTS')} onClickBack={() => hideView(VIEW_ALL_POSTS)} respectSafeArea>
          <div className={styles.all}>
            <PostList mapObjects={mapObjects} me={me} realityChannelId={realityChannelId} />
          </div>
        </UINavPane>
      </ActivityCenterSlidePortal>
    </ActivitySectionRoot>
  )
}

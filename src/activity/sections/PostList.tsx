import { graphql } from 'react-relay'
import type {
  PostList_mapObjects$data,
  PostList_mapObjects$key,
} from '@/__generated__/PostList_mapObjects.graphql'
import type { PostList_me$key } from '@/__generated__/PostList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { getChannelMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { getMapObjectSearch } from '@/core/navigation/routes/mapObjectPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import { PostPreviewCard } from './lazyCards'
import styles from './PostList.module.css'

interface Props {
  mapObjects: PostList_mapObjects$key
  me: PostList_me$key
  realityChannelId: string
}

/** Posts as cards. Each leads to its place on the channel's map. */
export function PostList({ realityChannelId, ...props }: Props) {
  const navigate = useNavigate()
  const { hideView } = useActivityCenterView()
  const mapObjects = useFragmentData(
    graphql`
      fragment PostList_mapObjects on MapObject @relay(plural: true) {
        id
        isHidden
        post {
          location {
            latitude
            longitude
          }
          game
          ...PostPreviewCard_post
        }
      }
    `,
    props.mapObjects,
  )
  const me = useFragmentData(
    graphql`
      fragment PostList_me on User {
        ...PostPreviewCard_me
      }
    `,
    props.me,
  )

  const showOnMap = ({ id, post }: PostList_mapObjects$data[number]) => {
    const { latitude, longitude } = post?.location ?? {}
    if (!latitude || !longitude) return
    hideView(ActivityCenterSlideId.VIEW_ALL_POSTS)
    const search = getMapObjectSearch(latitude, longitude, id, post?.game ?? '')
    navigate(`${getChannelMapPath(realityChannelId)}?${search}`)
  }

  return (
    <div className={styles.list}>
      {mapObjects.map(
        (mapObject) =>
          mapObject.post && (
            <UIErrorBoundarySilent key={mapObject.id}>
              <PostPreviewCard
                mapObjectId={mapObject.id}
                post={mapObject.post}
                me={me}
                isUnderReview={mapObject.isHidden}
                onLocationClick={() => showOnMap(mapObject)}
              />
            </UIErrorBoundarySilent>
          ),
      )}
    </div>
  )
}

import { graphql, useRelayEnvironment } from 'react-relay'
import type { PostLikeButton_post$key } from '@/__generated__/PostLikeButton_post.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { getLikes } from './getLikes'
import { likePost } from './likePost'
import { PostLikes } from './PostLikes'
import styles from './PostLikes.module.css'

/** The likes of a post. A tap adds the person's own, or takes it back. */
export function PostLikeButton(props: { post: PostLikeButton_post$key }) {
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const post = useFragmentData(
    graphql`
      fragment PostLikeButton_post on Post {
        id
        visibility
        author {
          id
        }
        reactions {
          me
          count
          emoji {
            name
          }
        }
        ...PostLikes_post
      }
    `,
    props.post,
  )
  const { me, count } = getLikes(post.reactions)
  const toggle = () => {
    if (!me) {
      void trackClientAction('LikePost', {
        postId: post.id,
        postCreatorUserId: post.author?.id,
        currentLikes: count,
        privacySetting: post.visibility,
      })
    }
    likePost(environment, post.id, !me)
  }
  return (
    <button type="button" aria-pressed={me} className={styles.button} onClick={toggle}>
      <PostLikes post={post} isLarge />
    </button>
  )
}

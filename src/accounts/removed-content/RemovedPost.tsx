import { graphql } from 'react-relay'
import type { RemovedPost_post$key } from '@/__generated__/RemovedPost_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { formatDateTime } from '@/core/time/formatDateTime'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import { POST_IMAGE_FALLBACK } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './RemovedPost.module.css'

export function RemovedPost(props: { post: RemovedPost_post$key }) {
  const { createdAt, photoUrls, body, author } = useFragmentData(
    graphql`
      fragment RemovedPost_post on Post {
        createdAt
        photoUrls
        body
        author {
          username
          displayName
        }
      }
    `,
    props.post,
  )
  return (
    <div className={styles.post}>
      <UIImage src={photoUrls[0] || POST_IMAGE_FALLBACK.src} className={styles.photo} />
      <div className={styles.words}>
        <UIText variant="h5" weight="bold" color="dark">
          {author?.username || author?.displayName}
        </UIText>
        <UIText variant="body2" color="medium">
          {formatDateTime(parseTimestamp(createdAt), 'dateAndTime')}
        </UIText>
        <UIText color="dark" className={styles.body}>
          {body}
        </UIText>
      </div>
    </div>
  )
}

import type { PostSummary_post$key } from '@/__generated__/PostSummary_post.graphql'
import { PostSummary } from '../card/PostSummary'
import styles from './PostReportPreview.module.css'

/** Shows which post a report is about. */
export const PostReportPreview = ({ post }: { post: PostSummary_post$key }) => (
  <div className={styles.post}>
    <PostSummary post={post} />
  </div>
)

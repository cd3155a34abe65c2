import { useState } from 'react'
import { graphql } from 'react-relay'
import type { PostAudience_post$key } from '@/__generated__/PostAudience_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { logError } from '@/core/reporting/logError'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { PostVisibilityChip } from './PostVisibilityChip'
import { PostVisibilityDrawer } from './PostVisibilityDrawer'
import { UpdatePostMutation } from './UpdatePostMutation'

/** Tells the author of a post who can see it, and lets them change that. */
export function PostAudience(props: { post: PostAudience_post$key }) {
  const { id, visibility } = useFragmentData(
    graphql`
      fragment PostAudience_post on Post {
        id
        visibility
      }
    `,
    props.post,
  )
  const [isChoosing, setIsChoosing] = useState(false)
  const saveSoon = useSaveSoon(
    UpdatePostMutation,
    ({ message }) => logError('UpdatePostMutation', 'updatePost', 'Posts', message),
    id,
  )
  return (
    <>
      <PostVisibilityChip visibility={visibility} onClick={() => setIsChoosing(true)} />
      <PostVisibilityDrawer
        isOpen={isChoosing}
        visibility={visibility}
        setVisibility={(choice) => saveSoon(id, choice)}
        closeDrawer={() => setIsChoosing(false)}
      />
    </>
  )
}

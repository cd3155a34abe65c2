import eyeOff from 'ionicons/svg/eye-off-outline.svg?raw'
import { useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { PostPreviewCard_me$key } from '@/__generated__/PostPreviewCard_me.graphql'
import type { PostPreviewCard_post$key } from '@/__generated__/PostPreviewCard_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { TimeMs } from '@/core/time/TimeMs'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { removeMapObjectPost } from '../delete/removeMapObjectPost'
import { PostLikes } from '../likes/PostLikes'
import { useReactionsRefresh } from '../likes/useReactionsRefresh'
import styles from './PostPreviewCard.module.css'
import { PostSummary } from './PostSummary'

const PostDetailCard = lazyPart(() => import('../open/PostDetailCard'))

interface Props {
  post: PostPreviewCard_post$key
  me: PostPreviewCard_me$key
  /** The id of the map object that the post belongs to. */
  mapObjectId: string
  /** Whether moderation has yet to check the post. Until then, only its author sees it. */
  isUnderReview?: boolean
  /** Shows where the post was made. */
  onLocationClick: () => void
}

/** A post in a list. When it is tapped, its picture grows into the whole post. */
export default function PostPreviewCard({
  mapObjectId,
  isUnderReview = false,
  onLocationClick,
  ...props
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showSuccessToast, showErrorToast } = useToast()
  const post = useFragmentData(
    graphql`
      fragment PostPreviewCard_post on Post {
        id
        ...PostSummary_post
        ...PostLikes_post
        ...PostDetailCard_post
      }
    `,
    props.post,
  )
  const me = useFragmentData(
    graphql`
      fragment PostPreviewCard_me on User {
        ...PostDetailCard_me
      }
    `,
    props.me,
  )
  const refreshReactions = useReactionsRefresh(post.id)
  const picture = useRef<HTMLImageElement>(null)
  const isOnScreen = useRef(false)
  /** Runs when the open post has closed. */
  const afterwards = useRef<() => void>(undefined)
  const detail = useDialog((_, controls) => (
    <PostDetailCard
      {...controls}
      close={close}
      onDidDismiss={() => {
        controls.onDidDismiss()
        finish()
      }}
      post={post}
      me={me}
      mapObjectId={mapObjectId}
      isUnderReview={isUnderReview}
      thumbnail={picture}
      onDelete={() => leave(forget)}
      onLocationClick={() => leave(onLocationClick)}
    />
  ))

  usePreload(PostDetailCard, TimeMs.SECOND)

  const open = () => {
    isOnScreen.current = true
    detail.open()
    refreshReactions(leaveLost)
  }
  const leave = (next: () => void) => {
    // The person may have closed the dialog while the request to delete the post was running.
    if (!isOnScreen.current) return next()
    afterwards.current ??= next
    close()
  }
  const close = () => {
    detail.close()
    refreshReactions(leaveLost)
  }
  const finish = () => {
    isOnScreen.current = false
    const next = afterwards.current
    afterwards.current = undefined
    next?.()
  }
  const forget = () => {
    removeMapObjectPost(environment, mapObjectId)
    showSuccessToast(t('DELETED_EXCLAMATION'))
  }
  /** Called if the post has expired, or its author has deleted it or hidden it from this person. */
  const leaveLost = () =>
    leave(() => {
      if (removeMapObjectPost(environment, mapObjectId))
        showErrorToast(t('SORRY_THIS_POST_IS_NO_LONGER_AVAILABLE'))
    })

  return (
    <article className={styles.card}>
      {isUnderReview && (
        <div className={styles.notice}>
          <UIText variant="h5" color="dark">
            {t('POST_MAY_VIOLATE_GUIDELINES')}
          </UIText>
          <span className={styles.readers}>
            <UIIcon icon={eyeOff} size={14} />
            <UIText variant="body2">{t('ONLY_YOU_CAN_SEE_THIS')}</UIText>
          </span>
        </div>
      )}
      <PostSummary post={post} open={open} pictureRef={picture}>
        <PostLikes post={post} />
      </PostSummary>
      {detail.dialog}
    </article>
  )
}

import close from 'ionicons/svg/close.svg?raw'
import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { type RefObject, useState } from 'react'
import { graphql } from 'react-relay'
import type { PostDetailCard_me$key } from '@/__generated__/PostDetailCard_me.graphql'
import type { PostDetailCard_post$key } from '@/__generated__/PostDetailCard_post.graphql'
import { ShareRecipientSource } from '@/chat/share/ShareRecipient'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { humanizeTimeSince } from '@/core/time/humanizeTimeSince'
import { useClock } from '@/core/time/useClock'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIImage } from '@/ui/images/UIImage'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { PostAudience } from '../audience/PostAudience'
import { PostVisibility } from '../audience/PostVisibility'
import { getPostAuthor } from '../card/getPostAuthor'
import { getPostPictureUrl } from '../card/getPostPictureUrl'
import { DeletePostDialog } from '../delete/DeletePostDialog'
import { PostLikeButton } from '../likes/PostLikeButton'
import { usePostReportDialog } from '../report/usePostReportDialog'
import { usePostSharePane } from '../share/usePostSharePane'
import { ExpandablePostView } from './ExpandablePostView'
import { LocationChipButton } from './LocationChipButton'
import styles from './PostDetailCard.module.css'
import { PostOptionsDrawer } from './PostOptionsDrawer'
import { usePostPlaceName } from './usePostPlaceName'

interface Props extends DialogControls {
  post: PostDetailCard_post$key
  me: PostDetailCard_me$key
  mapObjectId: string
  isUnderReview: boolean
  /** The picture on the post's card. */
  thumbnail: RefObject<HTMLElement | null>
  /** Called when the post has been deleted. */
  onDelete: () => void
  onLocationClick: () => void
}

/** An open post with its whole text and what people can do about it. */
export default function PostDetailCard({
  mapObjectId,
  isUnderReview,
  onDelete,
  onLocationClick,
  post: postRef,
  me: meRef,
  ...controls
}: Props) {
  const { t, i18n } = useTranslation()
  const post = useFragmentData(
    graphql`
      fragment PostDetailCard_post on Post {
        id
        body
        createdAt
        photoUrls
        author {
          id
          displayName
          username
          avatarUrl
        }
        location {
          latitude
          longitude
        }
        game
        visibility
        ...PostAudience_post
        ...PostLikeButton_post
        ...usePostReportDialog_post
      }
    `,
    postRef,
  )
  const me = useFragmentData(
    graphql`
      fragment PostDetailCard_me on User {
        id
      }
    `,
    meRef,
  )
  const { id: authorId, name, avatarUrl } = getPostAuthor(post.author, usePersonName(), t)
  const isCreator = authorId === me.id
  const age = useClock(() => humanizeTimeSince(post.createdAt, i18n.language))
  const placeName = usePostPlaceName(post.location)
  const showReportPost = usePostReportDialog(post, mapObjectId)
  const [isChoosing, setIsChoosing] = useState(false)
  const [isDeleting, setIsDeleting] = useState(false)
  const sharePane = usePostSharePane(post, mapObjectId, controls.close)
  const share = () => {
    setIsChoosing(false)
    sharePane.open({
      analyticsPayload: { dropId: mapObjectId, hasRaid: false, isPost: true },
      sources: [ShareRecipientSource.DM],
    })
  }

  return (
    <ExpandablePostView
      {...controls}
      picture={
        // "sync" draws the picture in the first frame; otherwise it would appear a moment later.
        <UIImage src={getPostPictureUrl(post)} decoding="sync" className={styles.picture} />
      }
      pictureButtons={
        <div className={styles.pictureButtons}>
          {isUnderReview && (
            <UIText variant="h5" className={styles.notice}>
              {t('POST_MAY_VIOLATE_GUIDELINES')}
            </UIText>
          )}
          <UIIconButton
            icon={ellipsis}
            size={24}
            aria-label={t('MORE_OPTIONS')}
            className={styles.button}
            onClick={() => setIsChoosing(true)}
          />
        </div>
      }
      words={
        <div className={styles.words}>
          <UserAvatar userId={authorId} avatarUrl={avatarUrl} name={authorId && name} size={32} />
          <div className={styles.text}>
            <DialogTitle variant="subtitle1" weight="bold">
              {name}
            </DialogTitle>
            &nbsp;
            <UIText color="dark">{post.body}</UIText>
          </div>
        </div>
      }
      footer={
        <div className={styles.footer}>
          {(placeName !== '' || isCreator) && (
            <div className={styles.chips}>
              {placeName && <LocationChipButton value={placeName} onClick={onLocationClick} />}
              {isCreator && <PostAudience post={post} />}
            </div>
          )}
          <div className={styles.facts}>
            <UIText variant="subtitle2" color="medium">
              {age}
            </UIText>
            <PostLikeButton post={post} />
          </div>
        </div>
      }
      closeButton={
        <UIIconButton
          icon={close}
          size={18}
          aria-label={t('CLOSE')}
          className={styles.button}
          onClick={controls.close}
        />
      }
    >
      <PostOptionsDrawer
        isOpen={isChoosing}
        close={() => setIsChoosing(false)}
        isCreator={isCreator}
        handleShare={post.visibility === PostVisibility.EVERYONE ? share : undefined}
        handleDeletePost={() => setIsDeleting(true)}
        handleReportPost={showReportPost}
      />
      {sharePane.dialog}
      <DeletePostDialog
        postId={post.id}
        isOpen={isDeleting}
        close={() => setIsDeleting(false)}
        onDelete={onDelete}
      />
    </ExpandablePostView>
  )
}

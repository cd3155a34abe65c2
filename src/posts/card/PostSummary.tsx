import type { ReactNode, Ref } from 'react'
import { graphql } from 'react-relay'
import type { PostSummary_post$key } from '@/__generated__/PostSummary_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { UIImage } from '@/ui/images/UIImage'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { formatShortTimeSince } from './formatShortTimeSince'
import { getPostAuthor } from './getPostAuthor'
import { getPostPictureUrl } from './getPostPictureUrl'
import styles from './PostSummary.module.css'

interface Props {
  post: PostSummary_post$key
  /** Opens the post. Without it nothing here can be tapped. */
  open?: () => void
  pictureRef?: Ref<HTMLImageElement>
  /** Shown below the picture. */
  children?: ReactNode
}

/** Who posted something, when, and the beginning of the text, which is a button that covers the whole card. */
export function PostSummary({ open, pictureRef, children, ...props }: Props) {
  const { t } = useTranslation()
  const post = useFragmentData(
    graphql`
      fragment PostSummary_post on Post {
        body
        createdAt
        photoUrls
        author {
          id
          displayName
          username
          avatarUrl
        }
      }
    `,
    props.post,
  )
  const { id, name, avatarUrl } = getPostAuthor(post.author, usePersonName(), t)
  const age = useClock(() => formatShortTimeSince(post.createdAt, t))
  const text = (
    <UIText color="dark" className={styles.text}>
      {post.body}
    </UIText>
  )
  return (
    <div className={styles.post}>
      <div className={styles.words}>
        <div className={styles.author}>
          <UserAvatar userId={open && id} avatarUrl={avatarUrl} name={id && name} />
          <UIText variant="subtitle2" weight="bold" color="dark" textOverflow="ellipsis">
            {name}
          </UIText>
          {age && (
            <UIText variant="caption" weight="medium" color="medium" className={styles.age}>
              • {age}
            </UIText>
          )}
        </div>
        {open ? (
          <button
            type="button"
            aria-label={post.body ? undefined : t('PHOTO')}
            className={styles.open}
            onClick={open}
          >
            {text}
          </button>
        ) : (
          text
        )}
      </div>
      <div className={styles.side}>
        <UIImage ref={pictureRef} src={getPostPictureUrl(post)} loading="lazy" className={styles.picture} />
        {children}
      </div>
    </div>
  )
}

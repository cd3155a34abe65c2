import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { ContentViolationPreview_contentViolation$key } from '@/__generated__/ContentViolationPreview_contentViolation.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { ViolationObjectType } from '@/core/tables/violations'
import { ChannelHashIcon } from '@/ui/icons/ChannelHashIcon'
import { EventIcon } from '@/ui/icons/EventIcon'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './ContentViolationPreview.module.css'
import { RemovedPost } from './RemovedPost'

const CommentPreview = lazyPart(() =>
  import('@/meetups/comments/thread/CommentPreview').then(({ CommentPreview }) => ({
    default: CommentPreview,
  })),
)
const ModeratedMessage = lazyPart(() => import('@/chat/core/row/ModeratedMessage'))

const WithPicture = ({ pictureUrl, children }: { pictureUrl?: string | null; children: string }) => (
  <div className={styles.group}>
    <div className={styles.picture}>
      <UIAvatar avatarStyle="square" size={40} avatarUrl={pictureUrl} name={children} />
      <span className={styles.mark}>
        <EventIcon width={12} height={12} />
      </span>
    </div>
    <UIText variant="h4" weight="bold" color="dark">
      {children}
    </UIText>
  </div>
)

/** The removed content, as others saw it. */
export function ContentViolationPreview(props: {
  contentViolation: ContentViolationPreview_contentViolation$key
}) {
  const { t } = useTranslation()
  const { contentViolationObjectType, channel, club, event, post, chatV2Message, comment } = useFragmentData(
    graphql`
      fragment ContentViolationPreview_contentViolation on ContentViolationObject {
        contentViolationObjectType
        club {
          name
          avatarUrl
          game
        }
        event {
          name
          coverPhotoUrl
        }
        channel {
          name
        }
        chatV2Message {
          ...ModeratedMessage_message
        }
        post {
          ...RemovedPost_post
        }
        comment {
          ...CommentPreview_comment
        }
      }
    `,
    props.contentViolation,
  )

  const previews: Record<string, ReactNode> = {
    [ViolationObjectType.CHANNEL]: channel && (
      <div className={styles.channel}>
        <ChannelHashIcon width={16} height={16} />
        <UIText weight="bold" color="dark">
          {channel.name || t('NO_CHANNEL_NAME')}
        </UIText>
      </div>
    ),
    [ViolationObjectType.CLUB]: club && (
      <WithPicture pictureUrl={club.avatarUrl}>{club.name || t('NO_CLUB_NAME')}</WithPicture>
    ),
    [ViolationObjectType.EVENT]: event && (
      <WithPicture pictureUrl={event.coverPhotoUrl}>{event.name || t('NO_EVENT_NAME')}</WithPicture>
    ),
    [ViolationObjectType.POST]: post && <RemovedPost post={post} />,
    [ViolationObjectType.TEXTMESSAGE]: chatV2Message && <ModeratedMessage message={chatV2Message} />,
    [ViolationObjectType.COMMENT]: comment && <CommentPreview comment={comment} game={club?.game} />,
  }
  const preview = previews[contentViolationObjectType]
  if (preview === undefined) return null
  return (
    <div className={styles.preview}>
      {preview ?? <UIText color="medium">{t('CONTENT_UNAVAILABLE')}</UIText>}
    </div>
  )
}

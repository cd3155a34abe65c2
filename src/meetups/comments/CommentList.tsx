import { memo } from 'react'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureNote } from '@/ui/pages/PictureNote'
import { UISpinner } from '@/ui/text/UISpinner'
import type { ChosenComment } from './actions/ChosenComment'
import type { CommentViewer } from './actions/commentRights'
import { CommentConnectionLoader } from './CommentConnectionLoader'
import styles from './CommentList.module.css'
import { DownloadBanner } from './DownloadBanner'
import { MeetupCommentThread, type ReplyTarget } from './thread/MeetupCommentThread'

interface Props {
  eventId: string
  clubId?: string
  game?: string | null
  viewer: CommentViewer
  /** The comment whose replies are open. */
  openId?: string
  openReplies: (comment: ReplyTarget) => void
  closeReplies: () => void
  onLongPress: (comment: ChosenComment) => void
}

/** The comments on a meetup. Memoized, so that it does not re-render with every letter typed below it. */
export const CommentList = memo(({ eventId, clubId, openId, ...thread }: Props) => {
  const { t } = useTranslation()
  return (
    <CommentConnectionLoader eventId={eventId} clubId={clubId}>
      {({ connectionItems, hasMore, isLoadingMore, renderListViewport }) =>
        connectionItems.length > 0 ? (
          <>
            {isEmbeddedInMrl && <DownloadBanner />}
            {renderListViewport([
              ...connectionItems.map((comment) => (
                <MeetupCommentThread
                  key={comment.id}
                  comment={comment}
                  showReplies={comment.id === openId}
                  {...thread}
                />
              )),
              // This row stays when nothing is loading, because the list requests more whenever it has fewer rows.
              hasMore && (
                <div key="more">{isLoadingMore && <UISpinner size={32} className={styles.more} />}</div>
              ),
            ])}
          </>
        ) : (
          <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} className={styles.picture} />}>
            {t('NO_COMMENTS_BE_THE_FIRST')}
          </PictureNote>
        )
      }
    </CommentConnectionLoader>
  )
})

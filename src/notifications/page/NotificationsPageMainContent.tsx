import notifications from 'ionicons/svg/notifications-outline.svg?raw'
import type { NotificationsPage_Query$data } from '@/__generated__/NotificationsPage_Query.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useHastyTapCheck } from '@/ui/buttons/useHastyTapCheck'
import { PagedList } from '@/ui/lists/PagedList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { UIIcon } from '@/ui/text/UIIcon'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { readMetadata } from '../row/readMetadata'
import { NewestOnTap } from './NewestOnTap'
import { NOTIFICATION_ROWS } from './NOTIFICATION_ROWS'
import { useFreshNotifications } from './useFreshNotifications'
import { useReadNotifications } from './useReadNotifications'

/** The height of most rows, in pixels. */
const ROW_HEIGHT = 100

interface Props {
  me: NonNullable<NotificationsPage_Query$data['me']>
}

function isAboutContent(metadata: unknown): boolean {
  const { contentId, contentType } = readMetadata(metadata)
  return Boolean(contentId && contentType)
}

/** What has happened around the person, newest first. */
export default function NotificationsPageMainContent({ me }: Props) {
  const { t } = useTranslation()
  const { isUserBlocked } = useBlockedUsers()
  useFreshNotifications()
  useReadNotifications(me)
  // A new notification moves the others down, just when somebody may be about to accept one of them.
  const isHasty = useHastyTapCheck(me.receivedNotifications?.edges?.[0]?.node?.id)
  return (
    <PagedList connection={me.receivedNotifications} rowHeight={ROW_HEIGHT}>
      {({ connectionItems, hasMore, renderListViewport, getScrollableContainer }) => {
        const isSenderHidden = ({ type, sender }: (typeof connectionItems)[number]) =>
          sender ? isUserBlocked(sender.id) : NOTIFICATION_ROWS.get(type)?.hasSender
        const rows = connectionItems.flatMap((notification) => {
          const { Row, hasContent } = NOTIFICATION_ROWS.get(notification.type) ?? {}
          if (!Row || isSenderHidden(notification)) return []
          if (hasContent && !isAboutContent(notification.metadata)) return []
          return [
            <div key={notification.id} onClickCapture={(event) => isHasty() && event.stopPropagation()}>
              <Row notification={notification} currentUserId={me.id} />
            </div>,
          ]
        })
        // Notifications from somebody who is blocked, or whose account is gone, may fill the first page. The list then
        // loads the next one by itself.
        const mayHaveOthers = hasMore && connectionItems.some(isSenderHidden)
        if (rows.length > 0 || mayHaveOthers)
          return (
            <>
              {renderListViewport(rows)}
              <NewestOnTap getScrollableContainer={getScrollableContainer} />
            </>
          )
        // Otherwise, only the newest page counts: if none of it can be shown, the app doesn't look for older ones.
        return (
          <PictureNote picture={<UIIcon icon={notifications} size={40} color="dark" />}>
            {t('THERE_ARE_NO_NEW_NOTIFICATIONS')}
          </PictureNote>
        )
      }}
    </PagedList>
  )
}

import { graphql } from 'react-relay'
import type { useNotification_notification$key } from '@/__generated__/useNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { usePersonName } from '@/ui/people/usePersonName'
import { readMetadata } from './readMetadata'

/** What the row of each kind of notification gets. */
export interface NotificationProps {
  notification: useNotification_notification$key
  currentUserId: string
}

/** Reads a notification for its row. What else there is to know stands in the metadata, by its kind. */
export function useNotification(notification: useNotification_notification$key) {
  const getName = usePersonName()
  const { metadata, ...rest } = useFragmentData(
    graphql`
      fragment useNotification_notification on Notification {
        id
        sentAt
        metadata
        sender {
          id
          username
          displayName
          ...NotificationSenderAvatar_sender
        }
      }
    `,
    notification,
  )
  return { ...rest, senderName: getName(rest.sender ?? {}), metadata: readMetadata(metadata) }
}

export type Notification = ReturnType<typeof useNotification>

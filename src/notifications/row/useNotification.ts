import { graphql } from 'react-relay'
import type { useNotification_notification$key } from '@/__generated__/useNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { usePersonName } from '@/ui/people/usePersonName'
import { readMetadata } from './readMetadata'

/** The props of the row for each kind of notification. */
export interface NotificationProps {
  notification: useNotification_notification$key
  currentUserId: string
}

/** Reads a notification for its row. Everything specific to its kind is in the metadata. */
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

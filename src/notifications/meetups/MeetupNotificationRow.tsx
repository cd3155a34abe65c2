import type { ReactNode } from 'react'
import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { NotificationRow } from '../row/NotificationRow'
import type { Notification } from '../row/useNotification'

const EventDetailsQR = lazyPart(() => import('@/meetups/details/EventDetailsQR'))

const ENTRY_DATA = { entryPoint: 'Notifications' }

interface Props {
  notification: Notification
  text: 'INVITED_TO_MEETUP' | 'MEETUP_STARTING_SOON' | 'YOUR_MEETUP_STARTING_SOON'
  /** The path of a meetup in its group's list. */
  getPath: (clubId: string, eventId: string) => string
  besideAge?: ReactNode
}

/** News about a meetup. A tap leads to it in its group. If it has no group, its page opens over the list. */
export function MeetupNotificationRow({ notification, text, getPath, besideAge }: Props) {
  const { clubId, eventId, eventName } = notification.metadata
  const page = useDialog((_, controls) => (
    <EventDetailsQR {...controls} eventId={eventId} entryData={ENTRY_DATA} />
  ))
  return (
    <>
      <NotificationRow
        notification={notification}
        path={clubId && eventId && getPath(clubId, eventId)}
        onClick={eventId ? () => page.open() : undefined}
        besideAge={besideAge}
      >
        <Trans
          i18nKey={text}
          values={{ user: notification.senderName, meetup: eventName }}
          components={{ USER: <b />, MEETUP: <b /> }}
        />
      </NotificationRow>
      {page.dialog}
    </>
  )
}

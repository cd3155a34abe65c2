import type { ReactNode } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { useDialog } from '@/ui/dialogs/useDialog'
import { EventDetailsContext, type MeetupToOpen } from './EventDetailsContext'

const EventDetailsQR = lazyPart(() => import('../details/EventDetailsQR'))

interface Props {
  /** Asked before the person leaves a meetup for its club; false keeps them here. */
  onBeforeAction?: () => boolean
  /** Called when the person closes a meetup's page. They may have changed the meetup there. */
  onClose?: () => void
  /** Called when the app has left the page for the meetup's club, or for a conversation that the meetup was sent to. */
  onLeave?: () => void
  children: ReactNode
}

/**
 * Opens the pages of the meetups whose cards are inside it. The page is not part of the card, because a card can
 * unmount while its page is open: when somebody leaves a meetup, it disappears from the list of their own meetups.
 */
export default function EventDetailsProvider({ onBeforeAction, onClose, onLeave, children }: Props) {
  const { open, dialog } = useDialog((meetup: MeetupToOpen, controls) => {
    const leave = () => {
      controls.close()
      onLeave?.()
    }
    return (
      <EventDetailsQR
        {...meetup}
        {...controls}
        onBeforeAction={onBeforeAction}
        close={() => {
          controls.close()
          onClose?.()
        }}
        onRouteToClub={leave}
        onShareComplete={leave}
      />
    )
  })
  usePreload(EventDetailsQR)
  return (
    <EventDetailsContext value={open}>
      {children}
      {dialog}
    </EventDetailsContext>
  )
}

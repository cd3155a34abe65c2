import { type ReactNode, useCallback, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { EventDetailsContext, type MeetupToOpen } from './EventDetailsContext'

const EventDetailsQR = lazyPart(() => import('../details/EventDetailsQR'))

interface Props {
  /** Asked before the person leaves a meetup for its club; false keeps them here. */
  onBeforeAction?: () => boolean
  /** Somebody comes back from a meetup, which they may have changed. */
  onClose?: () => void
  /** They have gone to the meetup's club instead, or to whom they have told of it. */
  onLeave?: () => void
  children: ReactNode
}

/**
 * Where the cards below open their meetups, one at a time. The page of one stays open when its card goes: whoever takes
 * back their yes does so on a page that their own list has led to.
 */
export default function EventDetailsProvider({ onBeforeAction, onClose, onLeave, children }: Props) {
  const [meetup, setMeetup] = useState<MeetupToOpen | null>(null)
  const [isOpen, setIsOpen] = useState(false)
  const open = useCallback((meetup: MeetupToOpen) => {
    setMeetup(meetup)
    setIsOpen(true)
  }, [])
  const close = () => {
    setIsOpen(false)
    onClose?.()
  }
  const leave = () => {
    setIsOpen(false)
    onLeave?.()
  }
  return (
    <EventDetailsContext value={open}>
      {children}
      {meetup && (
        <DialogErrorBoundary forget={() => setMeetup(null)}>
          <EventDetailsQR
            {...meetup}
            onBeforeAction={onBeforeAction}
            isOpen={isOpen}
            close={close}
            onRouteToClub={leave}
            onShareComplete={leave}
            onDidDismiss={() => setMeetup(null)}
          />
        </DialogErrorBoundary>
      )}
    </EventDetailsContext>
  )
}

import type { ReactNode } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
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
  return (
    <EventDetailsContext value={open}>
      {children}
      {dialog}
    </EventDetailsContext>
  )
}

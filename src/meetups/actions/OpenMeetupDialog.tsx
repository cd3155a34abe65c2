import type { ComponentType } from 'react'
import { AttendeesPane } from '../attendees/AttendeesPane'
import { AttendeeCodePane } from '../check-in/code/AttendeeCodePane'
import { HostScannerPane } from '../check-in/code/HostScannerPane'
import { CheckInSuccessView } from '../check-in/success/CheckInSuccessView'
import { EventRendererEditEventFormQR } from '../edit/EventRendererEditEventFormQR'
import { EventLiveLocationPane } from '../live-location/EventLiveLocationPane'
import { EventLocationSharePane } from '../live-location/EventLocationSharePane'
import { EventRendererShareEventPane } from '../share/EventRendererShareEventPane'
import { RsvpInviteDialog } from '../share/RsvpInviteDialog'
import { WebStoreToast } from '../web-store/WebStoreToast'
import { ActionsDrawer } from './ActionsDrawer'
import { AttendingDrawer } from './AttendingDrawer'
import type { MeetupDialog } from './EventRendererContext'
import type { MeetupDialogProps } from './MeetupDialogProps'

/** The component of each dialog over a meetup. It gets the meetup itself from `useEventRenderer`. */
const DIALOGS: Record<MeetupDialog, ComponentType<MeetupDialogProps>> = {
  actions: ActionsDrawer,
  attending: AttendingDrawer,
  attendees: AttendeesPane,
  checkedIn: CheckInSuccessView,
  code: AttendeeCodePane,
  edit: EventRendererEditEventFormQR,
  invite: RsvpInviteDialog,
  scanner: HostScannerPane,
  share: EventRendererShareEventPane,
  shareLocation: EventLocationSharePane,
  viewLocation: EventLiveLocationPane,
  webStore: WebStoreToast,
}

interface Props extends MeetupDialogProps {
  name: MeetupDialog
}

export default function OpenMeetupDialog({ name, ...props }: Props) {
  const Dialog = DIALOGS[name]
  return <Dialog {...props} />
}

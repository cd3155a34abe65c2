import { createContext, useContext } from 'react'
import type { EventRendererProvider_event$data } from '@/__generated__/EventRendererProvider_event.graphql'
import type { EventRendererProvider_me$data } from '@/__generated__/EventRendererProvider_me.graphql'

/** What can open over a meetup. `OpenMeetupDialog` says what each one is. */
export type MeetupDialog =
  | 'actions'
  | 'attending'
  | 'attendees'
  | 'checkedIn'
  | 'code'
  | 'edit'
  | 'invite'
  | 'scanner'
  | 'share'
  | 'shareLocation'
  | 'viewLocation'
  | 'webStore'

/** Where a meetup was opened, for analytics. */
export interface EntryData {
  entryPoint: string
  channelId?: string
}

export interface EventRendererCallbacks {
  /** The person has gone to the meetup's club. */
  onRouteToClub?: () => void
  /** The view of the meetup is no longer needed. */
  onDismissEventDetails?: () => void
  /** Whoever has checked in goes on there. */
  openEventDetails?: () => void
  onDeleteComplete?: () => void
  onShareComplete?: () => void
  onReportComplete?: () => void
}

/** A meetup and all that can be done about it. */
export interface EventRenderer extends EventRendererCallbacks {
  event: EventRendererProvider_event$data
  /** Nobody on the public pages. */
  me: EventRendererProvider_me$data | null
  entryData: EntryData
  /** On the public web site. */
  isWeb: boolean
  /** On the creature game's own map there. */
  isMrlGameMap: boolean
  /** Where a shared meetup can go; everywhere when it is left out. */
  shareEventRecipientSourceOverrides?: readonly string[]
  /** An answer or a check-in is on its way. */
  isProcessing: boolean
  joinEvent(): Promise<void>
  joinClubAndEvent(): Promise<void>
  leaveEvent(): Promise<void>
  checkIn(): Promise<void>
  /** `reason` says what has led there, where a dialog wants to know. */
  open(dialog: MeetupDialog, reason?: string): void
}

export const EventRendererContext = createContext<EventRenderer | null>(null)

/** For views of one meetup, inside an `EventRendererProvider`. */
export function useEventRenderer(): EventRenderer {
  const renderer = useContext(EventRendererContext)
  if (!renderer) throw new Error('There is no meetup here')
  return renderer
}

import { createContext, useContext } from 'react'
import type { EventRendererProvider_event$data } from '@/__generated__/EventRendererProvider_event.graphql'
import type { EventRendererProvider_me$data } from '@/__generated__/EventRendererProvider_me.graphql'

/** The dialogs that can open over a meetup. `OpenMeetupDialog` maps each to its component. */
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
  /** Called when the app has navigated to the meetup's club. */
  onRouteToClub?: () => void
  /** Called when the view of the meetup should close. */
  onDismissEventDetails?: () => void
  /** Opens the meetup's page, where people continue after the check-in. */
  openEventDetails?: () => void
  onDeleteComplete?: () => void
  onShareComplete?: () => void
  onReportComplete?: () => void
}

/** A meetup, and the functions for everything that people can do with it. */
export interface EventRenderer extends EventRendererCallbacks {
  event: EventRendererProvider_event$data
  /** Null on the public pages. */
  me: EventRendererProvider_me$data | null
  entryData: EntryData
  /**
   * Whether the meetup is shown on the discovery site, whose pages are not in this repository, see `WEBSITE_ROUTES`.
   */
  isWeb: boolean
  /** Whether the meetup is shown on Morletta's own map, which is part of that site. */
  isMrlGameMap: boolean
  /** The kinds of recipients that a meetup can be shared with. Without it, all are offered. */
  shareEventRecipientSourceOverrides?: readonly string[]
  /** Whether a request for an answer or a check-in is running. */
  isProcessing: boolean
  joinEvent(): Promise<void>
  joinClubAndEvent(): Promise<void>
  leaveEvent(): Promise<void>
  /** Resolves to whether the person has checked in. If not, they are told why. */
  checkIn(): Promise<boolean>
  /** `reason` is the entry point for dialogs that report one to analytics. */
  open(dialog: MeetupDialog, reason?: string): void
}

export const EventRendererContext = createContext<EventRenderer | null>(null)

/** For views of one meetup, inside an `EventRendererProvider`. */
export function useEventRenderer(): EventRenderer {
  const renderer = useContext(EventRendererContext)
  if (!renderer) throw new Error('There is no meetup here')
  return renderer
}

import { createContext, useContext } from 'react'
import type { EntryData } from '../actions/EventRendererContext'

export interface MeetupToOpen {
  eventId: string
  /** The club whose roles colour the names on the page. */
  clubId?: string
  entryData: EntryData
}

/** Opens the page of a meetup. The function never changes, so effects can depend on it. */
export const EventDetailsContext = createContext<(meetup: MeetupToOpen) => void>(() => {})

/** Only opens something inside an `EventDetailsProvider`. */
export const useOpenEventDetails = () => useContext(EventDetailsContext)

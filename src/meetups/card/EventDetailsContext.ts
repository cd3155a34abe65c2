import { createContext, useContext } from 'react'
import type { EntryData } from '../actions/EventRendererContext'

export interface MeetupToOpen {
  eventId: string
  /** The club in which it is shown. */
  clubId?: string
  entryData: EntryData
}

/** Opens the page of a meetup. It stays the same function. */
export const EventDetailsContext = createContext<(meetup: MeetupToOpen) => void>(() => {})

/** Inside an `EventDetailsProvider`. */
export const useOpenEventDetails = () => useContext(EventDetailsContext)

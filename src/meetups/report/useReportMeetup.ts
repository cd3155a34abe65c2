import { useEventRenderer } from '../actions/EventRendererContext'

/** Gives what opens the report of the meetup. */
export function useReportMeetup(): () => void {
  const { event } = useEventRenderer()
  return () => void event
}

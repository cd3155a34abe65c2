import { ClubPermission, hasClubPermission } from '@/clubs/roles/ClubPermission'
import { useClock } from '@/core/time/useClock'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { hasMeetupStarted } from '../../model/meetupTimes'

/** Only people who run the group can edit a meetup on its page, until it begins. Other hosts use the menu. */
export function useCanEditHere(): boolean {
  const { event } = useEventRenderer()
  const hasStarted = useClock((now) => hasMeetupStarted(event, now))
  return !hasStarted && hasClubPermission(event.club?.myPermissions, ClubPermission.MANAGE_EVENTS)
}

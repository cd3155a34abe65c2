import { ClubPermission, hasClubPermission } from '@/clubs/roles/ClubPermission'
import { useClock } from '@/core/time/useClock'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { hasMeetupStarted } from '../../model/meetupTimes'

/** Those who run a group change its meetups on the page itself, until they begin. Other hosts have the menu. */
export function useCanEditHere(): boolean {
  const { event } = useEventRenderer()
  const hasStarted = useClock((now) => hasMeetupStarted(event, now))
  return !hasStarted && hasClubPermission(event.club?.myPermissions, ClubPermission.MANAGE_EVENTS)
}

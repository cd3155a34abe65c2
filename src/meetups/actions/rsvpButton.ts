import checkmark from 'ionicons/svg/checkmark-outline.svg?raw'
import closeIcon from 'ionicons/svg/close-outline.svg?raw'
import { Visibility } from '@/clubs/roles/Visibility'
import type { TextKey } from '@/core/i18n/TextKey'
import { TestListIds } from '@/ui/test-ids'
import { canCheckInTime, type MeetupTimes } from '../model/meetupTimes'
import { RsvpStatus } from '../model/RsvpStatus'

/** What the person can do next about a meetup. It decides what the button shows. */
export type RsvpButtonType = 'NOT_MEMBER' | 'PENDING' | 'ACCEPTED' | 'DECLINED' | 'CHECK_IN' | 'CHECKED_IN'

interface Meetup extends MeetupTimes {
  readonly rsvpStatus?: string | null
  readonly location?: string | null
  readonly club?: { readonly amIMember: boolean; readonly visibility: string } | null
}

/** With `isGroupFree`, people can go to a public group's meetups without joining the group. */
export function getRsvpButtonType(meetup: Meetup, isGroupFree: boolean, now: number): RsvpButtonType {
  const { rsvpStatus, location, club } = meetup
  if (rsvpStatus === RsvpStatus.CHECKED_IN) return 'CHECKED_IN'
  const isOpen = !club || club.amIMember || (isGroupFree && club.visibility === Visibility.PUBLIC)
  const canCheckIn = Boolean(location) && canCheckInTime(meetup, now)
  // People who have left the group are still on the list of guests, and have to be able to take themselves off it. To
  // check in, they have to join the group again.
  if (!isOpen && (rsvpStatus !== RsvpStatus.ACCEPTED || canCheckIn)) return 'NOT_MEMBER'
  if (canCheckIn) return 'CHECK_IN'
  return rsvpStatus === RsvpStatus.ACCEPTED || rsvpStatus === RsvpStatus.DECLINED ? rsvpStatus : 'PENDING'
}

interface RsvpButtonLook {
  color: 'primary' | 'danger' | 'success'
  fill: 'solid' | 'outline' | 'clear'
  icon?: string
  text: TextKey
  /** The text on the discovery site, if that is shorter. */
  shortText?: TextKey
  dataTestListId: string
}

export const RSVP_BUTTON_LOOKS: Record<RsvpButtonType, RsvpButtonLook> = {
  NOT_MEMBER: {
    color: 'primary',
    fill: 'outline',
    text: 'JOIN_MEETUP',
    dataTestListId: TestListIds.JoinMeetupBtnId,
  },
  PENDING: { color: 'primary', fill: 'outline', text: 'JOIN_MEETUP', dataTestListId: TestListIds.RSVPBtnId },
  ACCEPTED: {
    color: 'primary',
    fill: 'solid',
    icon: checkmark,
    text: 'IM_GOING',
    dataTestListId: TestListIds.ImGoingBtnId,
  },
  DECLINED: {
    color: 'danger',
    fill: 'solid',
    icon: closeIcon,
    text: 'IM_NOT_GOING',
    shortText: 'NOT_GOING',
    dataTestListId: TestListIds.ImNotGoingBtnId,
  },
  CHECK_IN: { color: 'success', fill: 'solid', text: 'CHECK_IN', dataTestListId: TestListIds.CheckInBtnId },
  CHECKED_IN: {
    color: 'success',
    fill: 'clear',
    icon: checkmark,
    text: 'CHECKED_IN',
    dataTestListId: TestListIds.CheckInBtnId,
  },
}

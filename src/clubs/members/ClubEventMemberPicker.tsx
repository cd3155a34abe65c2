import type { ReactNode } from 'react'
import type { PickerUser } from './PickerUser'

interface Props {
  clubId: string
  initiallySelectedUsers: readonly PickerUser[]
  /** Hears the whole selection at every change. */
  onUsersUpdated: (users: PickerUser[]) => void
  /** Nobody can take them out any more. */
  disabledUserIds: readonly string[]
  /** The whole club is invited. */
  allInvited: boolean
  toggleAllInvited: () => void
  /** The meetup was saved so, which stays. */
  initialAllInvited?: boolean
  /** Stands above the list. */
  start?: ReactNode
}

/** Chooses who of a club is invited to a meetup. */
export default function ClubEventMemberPicker(_props: Props) {
  return null
}

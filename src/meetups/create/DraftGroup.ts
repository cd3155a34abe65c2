import type { MeetupGroup } from '../details/header/GroupRow'

/** The group that will hold the meetup. */
export interface DraftGroup extends MeetupGroup {
  memberCount: number
}

import type { MeetupGroup } from '../details/header/GroupRow'

/** The group that a new meetup will belong to. */
export interface DraftGroup extends MeetupGroup {
  memberCount: number
}

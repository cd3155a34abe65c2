import { CommentsPermission } from '../../form/comments-permission/CommentsPermission'
import { isAttending } from '../../model/RsvpStatus'

interface Meetup {
  readonly creator: { readonly id: string }
  readonly rsvpStatus?: string | null
  readonly commentsPermissions: string
}

/** What the empty field says. Only where it is "ADD_COMMENT" may the person write. */
export function getWritingHint({ creator, rsvpStatus, commentsPermissions }: Meetup, myId: string) {
  if (commentsPermissions === CommentsPermission.ORGANIZERS_ONLY && creator.id !== myId) {
    return 'MEETUP_ORGANIZERS_ONLY_INPUT_PLACEHOLDER'
  }
  return isAttending(rsvpStatus) ? 'ADD_COMMENT' : 'JOIN_MEETUP_TO_ADD_COMMENTS'
}

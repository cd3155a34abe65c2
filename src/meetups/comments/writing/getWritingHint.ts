import { CommentsPermission } from '../../form/comments-permission/CommentsPermission'
import { isAttending } from '../../model/RsvpStatus'

interface Meetup {
  readonly creator: { readonly id: string }
  readonly rsvpStatus?: string | null
  readonly commentsPermissions?: string | null
}

/** The key of the field's placeholder. The person may write only if it is "ADD_COMMENT". */
export function getWritingHint({ creator, rsvpStatus, commentsPermissions }: Meetup, myId: string) {
  // The host can forbid comments while somebody writes one.
  if (commentsPermissions === CommentsPermission.NO_ONE) return 'COMMENTS_DISABLED'
  if (commentsPermissions === CommentsPermission.ORGANIZERS_ONLY && creator.id !== myId) {
    return 'MEETUP_ORGANIZERS_ONLY_INPUT_PLACEHOLDER'
  }
  return isAttending(rsvpStatus) ? 'ADD_COMMENT' : 'JOIN_MEETUP_TO_ADD_COMMENTS'
}

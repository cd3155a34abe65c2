import { findUser } from '../../accounts/accounts'
import { getMeetupPath } from '../../notifications/push/getMeetupPath'
import type { RingType } from '../../notifications/push/RING_SETTINGS'
import { isAllowed, ringPhones } from '../../notifications/push/ringPhones'
import type { Context } from '../../subject'
import type { BackendData } from '../../subjects'
import { canSeeGuests } from '../attendance'
import { isComing, type Meetup } from '../Meetup'
import type { Comment } from './Comment'

/** Why somebody hears of comments on a meetup, if they have chosen nothing there. */
function getReasons(meetup: Meetup, personId: string, authorId?: string | null): RingType[] {
  if (personId === meetup.creatorId) return ['comment_for_host']
  if (!isComing(meetup, personId)) return []
  return authorId === meetup.creatorId ? ['comment_by_host', 'comment_for_guest'] : ['comment_for_guest']
}

export const hearsOfComments = (data: BackendData, meetup: Meetup, personId: string): boolean =>
  meetup.commentChoices.get(personId) ??
  getReasons(meetup, personId).some((type) => isAllowed(data, personId, { type }))

export const hearsOfReplies = (data: BackendData, comment: Comment, personId: string): boolean =>
  comment.replyChoices.get(personId) ??
  (comment.authorId === personId && isAllowed(data, personId, { type: 'comment_reply' }))

/** Notifies people of a new comment, or of a reply to one, but not of what is still under review. */
export function ringForComment(context: Context, meetup: Meetup, comment: Comment, parent?: Comment): void {
  const { data } = context
  const { authorId, moderationStatus } = comment
  if (moderationStatus) return
  const choices = parent ? parent.replyChoices : meetup.commentChoices
  const concerned = parent ? [parent.authorId] : [meetup.creatorId, ...meetup.answers.keys()]
  for (const id of new Set([...concerned, ...choices.keys()])) {
    const caller = findUser(data.accounts, id)
    if (!caller || id === authorId || !canSeeGuests({ ...context, caller }, meetup)) continue
    const choice = choices.get(caller.id)
    if (choice === false) continue
    const usual: RingType[] = parent ? ['comment_reply'] : getReasons(meetup, caller.id, authorId)
    const ring = { senderId: authorId, quillmarPayload: getMeetupPath(data, meetup.id) }
    const reasons: RingType[] = choice ? ['comment_asked_for'] : usual
    reasons.some((type) => ringPhones(data, caller.id, { type, ...ring }))
  }
}

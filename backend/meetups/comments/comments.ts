import { sumBy } from 'es-toolkit'
import { findUser } from '../../accounts/accounts'
import { requireUser } from '../../accounts/requireUser'
import { getClubPermissions } from '../../clubs/Club'
import { findClub } from '../../clubs/findClub'
import { Refusal } from '../../graphql/Refusal'
import { toConnection } from '../../graphql/toConnection'
import { isInappropriate } from '../../isInappropriate'
import type { Context, Subject } from '../../subject'
import { canSeeGuests, publishChange } from '../attendance'
import { getMeetup } from '../findMeetup'
import { isComing, type Meetup } from '../Meetup'
import { type Comment, createComment } from './Comment'
import { hearsOfComments, hearsOfReplies, ringForComment } from './ringForComment'

const PREVIEWED = 2
const LONGEST = 280

/** Only guests write comments, so people who may not know the guests get no comments. */
const getVisibleComments = (context: Context, meetup: Meetup): Comment[] =>
  canSeeGuests(context, meetup) ? meetup.comments : []

/** A comment or a reply, with the meetup that it belongs to. */
function getComment(context: Context, id: string): { comment: Comment; meetup: Meetup } {
  for (const meetup of context.data.meetups.known.values()) {
    const comment = getVisibleComments(context, meetup)
      .flatMap((top) => [top, ...top.replies])
      .find((comment) => comment.id === id)
    if (comment) return { comment, meetup }
  }
  throw new Refusal('There is no such comment')
}

const readBody = (text: string): string => {
  if (!text.trim() || text.length > LONGEST) throw new Refusal(`A comment has 1 to ${LONGEST} characters`)
  return text
}

function write(
  context: Context,
  meetup: Meetup,
  about: Pick<Comment, 'entityId' | 'entityType'>,
  text: string,
) {
  const me = requireUser(context)
  const { creatorId, commentsPermissions } = meetup
  const isClosed =
    commentsPermissions === 'NO_ONE' || (commentsPermissions === 'ORGANIZERS_ONLY' && creatorId !== me.id)
  const isBanned = findClub(context.data, meetup.clubId)?.bannedIds.includes(me.id)
  if (isClosed || isBanned || !isComing(meetup, me.id)) throw new Refusal('You cannot comment here')
  const comment = createComment(about, me.id, readBody(text))
  if (isInappropriate(text)) comment.moderationStatus = 1
  return comment
}

/** The comment, whether it is the caller's, and the caller's permissions in the meetup's group. */
function getCommentForCaller(context: Context, id: string) {
  const me = requireUser(context)
  const found = getComment(context, id)
  const club = findClub(context.data, found.meetup.clubId)
  return {
    ...found,
    isMine: found.comment.authorId === me.id,
    permissions: club ? getClubPermissions(club, me.id) : [],
  }
}

const toIso = (time: number) => new Date(time).toISOString()

/** What people write below a meetup. */
export const comments: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      createMeetupComment(_source, { input }, context) {
        const parentEvent = getMeetup(context, input.eventId)
        const comment = write(
          context,
          parentEvent,
          { entityId: input.eventId, entityType: 'event' },
          input.body,
        )
        parentEvent.comments.push(comment)
        publishChange(context.data, parentEvent)
        ringForComment(context, parentEvent, comment)
        return { parentEvent, comment }
      },
      createMeetupCommentReply(_source, { input }, context) {
        const { comment: parentComment, meetup: parentEvent } = getComment(context, input.commentId)
        if (parentComment.entityType !== 'event') throw new Refusal('Nobody can reply to a reply')
        const about = { entityId: parentComment.id, entityType: 'comment' } as const
        const comment = write(context, parentEvent, about, input.body)
        parentComment.replies.push(comment)
        publishChange(context.data, parentEvent)
        ringForComment(context, parentEvent, comment, parentComment)
        return { parentEvent, parentComment, comment }
      },
      updateComment(_source, { input }, context) {
        const { comment, meetup, isMine } = getCommentForCaller(context, input.commentId)
        if (!isMine) throw new Refusal('This is not your comment')
        comment.body = readBody(input.body)
        comment.updatedAt = Date.now()
        publishChange(context.data, meetup)
        return { comment }
      },
      deleteComment(_source, { input }, context) {
        const { comment, meetup, isMine, permissions } = getCommentForCaller(context, input.commentId)
        const canModerate = permissions.includes('MANAGE_EVENTS') || permissions.includes('MODERATE_CHAT')
        if (!isMine && !canModerate) throw new Refusal('This is not your comment')
        Object.assign(comment, { authorId: null, body: '' })
        publishChange(context.data, meetup)
        return { success: true, comment }
      },
      reportComment(_source, { input }, context) {
        return { success: !getCommentForCaller(context, input.commentId).isMine }
      },
      overrideNotifyCommentThread(_source, { input }, context) {
        const { comment } = getComment(context, input.commentId)
        comment.replyChoices.set(requireUser(context).id, input.isSubscribed)
        return { success: true, comment }
      },
      overrideNotifyMeetupComments(_source, { input }, context) {
        const event = getMeetup(context, input.eventId)
        event.commentChoices.set(requireUser(context).id, input.isSubscribed)
        return { success: true, event }
      },
    },
    Event: {
      commentCount: ({ comments }: Meetup) =>
        comments.length + sumBy(comments, ({ replies }) => replies.length),
      commentsPreview: (meetup: Meetup, _args, context) =>
        getVisibleComments(context, meetup).slice(-PREVIEWED).reverse(),
      paginatedComments(meetup: Meetup, { first, after, desc }, context) {
        const comments = getVisibleComments(context, meetup)
        const inOrder = desc ? comments.toReversed() : comments
        return toConnection(inOrder, { first: first ?? inOrder.length, after })
      },
      isSubscribed: (meetup: Meetup, _args, { data, caller }) =>
        caller !== null && hearsOfComments(data, meetup, caller.id),
    },
    Comment: {
      author: ({ authorId }: Comment, _args, { data }) => findUser(data.accounts, authorId),
      createdAt: ({ createdAt }: Comment) => toIso(createdAt),
      updatedAt: ({ updatedAt }: Comment) => toIso(updatedAt),
      isSubscribed: (comment: Comment, _args, { data, caller }) =>
        caller !== null && hearsOfReplies(data, comment, caller.id),
      commentCount: ({ replies }: Comment) => replies.length,
      paginatedComments: ({ replies }: Comment, { first }) =>
        toConnection(replies, { first: first ?? replies.length }),
    },
  },
}

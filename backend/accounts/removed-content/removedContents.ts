import type { ViolationObjectType } from '../../../src/core/tables/violations'
import { Refusal } from '../../graphql/Refusal'
import type { Context, Subject } from '../../subject'
import type { Person } from '../people'
import { requireUser } from '../requireUser'
import { createRemovedContents } from './createRemovedContents'
import { notifyOwner } from './notifyOwner'
import type { RemovedContent, RemovedMessage } from './RemovedContent'

interface ContentInput {
  contentId: string
  contentType: string
}

function findRemovedContent(context: Context, { contentId, contentType }: ContentInput) {
  const me = requireUser(context)
  const found = context.data.removedContents.filter(
    ({ ownerId, type, content }) =>
      ownerId === me.id && type === contentType && (content?.id ?? '') === contentId,
  )
  // Content that no longer exists always has an empty id, so this prefers something that is not acknowledged yet.
  return found.find(({ hasAcknowledged }) => !hasAcknowledged) ?? found[0]
}

function getRemovedContent(context: Context, input: ContentInput): RemovedContent {
  const removed = findRemovedContent(context, input)
  if (!removed) throw new Refusal('Nothing of yours like this was removed')
  return removed
}

const readContent =
  (wanted: ViolationObjectType) =>
  ({ type, content }: RemovedContent) =>
    type === wanted ? content : null

/** Content that moderation has removed. People can acknowledge it or appeal. */
export const removedContents: Subject<RemovedContent[]> = {
  createData: createRemovedContents,
  fields: {
    Query: {
      contentViolationObject: (_source, { input }, context) => findRemovedContent(context, input) ?? null,
    },
    Mutation: {
      acknowledgeContentViolation(_source, { input }, context) {
        getRemovedContent(context, input).hasAcknowledged = true
        return { success: true }
      },
      appealContentViolation(_source, { input }, context) {
        const removed = getRemovedContent(context, input)
        if (removed.hasBeenAppealed) return { success: false }
        removed.hasBeenAppealed = true
        notifyOwner(context.data, removed, 'content_violation_appeal_received')
        return { success: true }
      },
    },
    User: {
      unseenContentViolations: ({ id }: Person, _args, { data, caller }) =>
        data.removedContents.filter(
          ({ ownerId, hasAcknowledged }) => ownerId === id && id === caller?.id && !hasAcknowledged,
        ),
    },
    ContentViolationObject: {
      contentViolationObjectType: ({ type }: RemovedContent) => type,
      club: readContent('CLUB'),
      event: readContent('EVENT'),
      channel: readContent('CLUB_CHANNEL'),
      post: readContent('POST'),
      comment: readContent('COMMENT'),
      chatV2Message(removed: RemovedContent) {
        const content = readContent('TEXT_MESSAGE')(removed) as RemovedMessage | null
        return content && { messageId: content.id, message: content.message }
      },
    },
  },
}

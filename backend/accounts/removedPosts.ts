import type { Fields } from '../graphql/resolveFields'
import { pictureUrl } from '../images/images'
import type { Person } from './people'

/** A post that moderation has taken down, as its author hears of it. */
export const createRemovedPost = (authorId: string, reason: string, body: string) => {
  const id = `${authorId}-${reason.toLowerCase()}`
  return {
    id: `violation-of-${id}`,
    contentViolationObjectType: 'POST',
    reason,
    post: { id, createdAt: new Date().toISOString(), photoIds: [`places/${id}`], body, authorId },
  }
}

export type RemovedPost = ReturnType<typeof createRemovedPost>

export const postFields: Fields['Post'] = {
  photoUrls: ({ photoIds }: RemovedPost['post'], _args, context) =>
    photoIds.map((id) => pictureUrl(context, id)),
  author: ({ authorId }: RemovedPost['post'], _args, { data }): Person | undefined =>
    data.accounts.people.find(({ id }) => id === authorId),
}

import type { Environment } from 'relay-runtime'
import { createOnce } from '@/core/graphql/createOnce'
import { DeletePostMutation } from '../delete/DeletePostMutation'
import { removeMapObjectPost } from '../delete/removeMapObjectPost'
import { CreatePostMutation } from './CreatePostMutation'
import { findCreatedPost } from './findCreatedPost'
import type { PostRequest } from './readPostRequest'
import { type PostDraft, toCreatePostInput } from './toCreatePostInput'

export type CreatedPost = NonNullable<Awaited<ReturnType<typeof CreatePostMutation.commit>>>

/** Returns a function that puts a post on the map. After a failure it can be called again, also with another text. */
export function createPostOnce(environment: Environment, request: PostRequest) {
  const startedAt = Date.now()
  const create = async (draft: PostDraft) =>
    (await CreatePostMutation.commit(environment, toCreatePostInput(request, draft)))!
  return createOnce({
    find: () => findCreatedPost(environment, request.place, startedAt),
    create,
    // The text of a post can't be changed any more.
    async update({ post, mapObject }, draft: PostDraft) {
      await DeletePostMutation.commit(environment, { postId: post.id })
      removeMapObjectPost(environment, mapObject.id)
      return create(draft)
    },
  })
}

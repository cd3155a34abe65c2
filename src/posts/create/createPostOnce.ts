import type { Environment } from 'relay-runtime'
import { createOnce } from '@/core/graphql/createOnce'
import { logError } from '@/core/reporting/logError'
import { DeletePostMutation } from '../delete/DeletePostMutation'
import { removeMapObjectPost } from '../delete/removeMapObjectPost'
import { askOnline } from './askOnline'
import { CreatePostMutation } from './CreatePostMutation'
import { fetchOwnPosts } from './fetchOwnPosts'
import type { PostRequest } from './readPostRequest'
import { type PostDraft, toCreatePostInput } from './toCreatePostInput'

export type CreatedPost = NonNullable<Awaited<ReturnType<typeof CreatePostMutation.commit>>>

/**
 * `createPost` puts a post on the map. After a failure it can be called again, also with another text. `withdrawPost` is
 * for whoever discards the post after that: it may be on the map, since only the response was lost.
 */
export function createPostOnce(environment: Environment, request: PostRequest) {
  /** What the person had posted there before the first try. */
  let earlierIds: string[] | undefined
  let latest: Promise<CreatedPost> | undefined

  const find = async () =>
    earlierIds &&
    (await fetchOwnPosts(environment, request.place)).find(({ post }) => !earlierIds!.includes(post.id))
  const create = async (draft: PostDraft) => {
    earlierIds ??= (await fetchOwnPosts(environment, request.place)).map(({ post }) => post.id)
    return (await CreatePostMutation.commit(environment, toCreatePostInput(request, draft)))!
  }
  const remove = async ({ post, mapObject }: CreatedPost) => {
    await DeletePostMutation.commit(environment, post.id)
    removeMapObjectPost(environment, mapObject.id)
  }
  const createOrFind = createOnce({
    find,
    create,
    // The text of a post can't be changed any more.
    async update(found, draft: PostDraft) {
      await remove(found)
      return create(draft)
    },
  })

  return {
    createPost(draft: PostDraft): Promise<CreatedPost> {
      latest = createOrFind(draft)
      return latest
    },
    async withdrawPost(): Promise<void> {
      try {
        const created = await latest?.catch(() => askOnline(find))
        if (created) await askOnline(() => remove(created))
      } catch (error) {
        logError('DeletePostMutation', 'withdrawPost', 'Posts', error)
      }
    },
  }
}

import type { Environment } from 'relay-runtime'
import { retryWhenOnline } from '@/core/graphql/retryWhenOnline'
import { lastPerson } from '@/core/session/lastPerson'
import { createSerialQueue } from '@/core/state/createSerialQueue'
import { DraftStore } from '@/core/storage/DraftStore'
import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { DeletePostMutation } from '../delete/DeletePostMutation'
import { removeMapObjectPost } from '../delete/removeMapObjectPost'
import { CreatePostMutation } from './CreatePostMutation'
import { fetchOwnPosts } from './fetchOwnPosts'
import type { PostCreationRequest } from './readPostRequest'
import { type PostDraft, toCreatePostInput } from './toCreatePostInput'

export type CreatedPost = NonNullable<Awaited<ReturnType<typeof CreatePostMutation.commit>>>

/** How long after an attempt the backend may still create the post. A later one was made on another device. */
const LATEST_CREATION_MS = TimeMs.MINUTE

/** One attempt can only find out what became of the previous one once that has ended. */
const inTurn = createSerialQueue()

/**
 * `createPost` puts a post on the map. After a failure it can be called again, even with a different text or after the
 * same link was reopened: a post that only seemed to have failed is found and not created twice. Call `withdrawPost` if
 * the person discards the post after an attempt, and `forgetTries` once they have seen it on the map.
 */
export function createPostOnce(environment: Environment, request: PostCreationRequest) {
  /**
   * The key of the last photo that was sent, with the time of the last attempt and the ids of the person's earlier posts
   * at that place. They are stored because the phone may close the app before the person knows the outcome.
   */
  const sentKey = `sent ${lastPerson.getId()}`
  const findOwnPosts = () => fetchOwnPosts(environment, request.place)
  const forgetTries = () => DraftStore.keep(sentKey, '')

  /** Returns a function that tells whether an earlier attempt has created a post. Null if nothing was sent. */
  function readTries(): ((created: CreatedPost) => boolean) | null {
    const sent = DraftStore.get(sentKey)?.split('\n') ?? []
    if (sent[0] !== request.photoId) return null
    // Earlier versions of the app did not store the time. Then every post that is not among the earlier ones counts.
    const latestMs = Number(sent[1]) + LATEST_CREATION_MS
    return ({ post }) => !sent.includes(post.id) && !(parseTimestampMs(post.createdAt) > latestMs)
  }
  async function remove({ post, mapObject }: CreatedPost): Promise<void> {
    await DeletePostMutation.commit(environment, post.id)
    if (mapObject) removeMapObjectPost(environment, mapObject.id)
  }
  async function create(draft: PostDraft): Promise<CreatedPost> {
    const posts = await findOwnPosts()
    const isTried = readTries()
    const tried = isTried && posts.find(isTried)
    if (tried?.post.body === draft.body && tried.post.visibility === draft.visibility) return tried
    // The text of a post can't be changed afterwards.
    if (tried) await remove(tried)
    const earlierIds = posts.map(({ post }) => post.id)
    DraftStore.keep(sentKey, [request.photoId, getBackendNow(), ...earlierIds].join('\n'))
    return (await CreatePostMutation.commit(environment, toCreatePostInput(request, draft)))!
  }
  async function withdraw(): Promise<void> {
    const isTried = readTries()
    if (!isTried) return
    const tried = (await retryWhenOnline(findOwnPosts)).find(isTried)
    if (tried) await retryWhenOnline(() => remove(tried))
    forgetTries()
  }
  return {
    createPost: (draft: PostDraft) => inTurn(() => create(draft)),
    withdrawPost: () => inTurn(withdraw),
    forgetTries,
  }
}

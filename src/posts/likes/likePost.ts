import type { Environment, RecordSourceProxy } from 'relay-runtime'
import { AddReactionMutation } from '@/chat/core/reactions/AddReactionMutation'
import { RemoveReactionMutation } from '@/chat/core/reactions/RemoveReactionMutation'
import { retryOnce } from '@/core/graphql/retryOnce'
import { fetchReactions } from './fetchReactions'
import { LIKE_REACTION_EMOJI } from './getLikes'

function showLike(store: RecordSourceProxy, postId: string, isLiked: boolean, count?: number): void {
  const post = store.get(postId)
  const reactions = post?.getLinkedRecords('reactions')
  if (!post || !reactions) return
  const known = reactions.find(
    (reaction) => reaction?.getLinkedRecord('emoji')?.getValue('name') === LIKE_REACTION_EMOJI,
  )
  if (!known && !isLiked) return
  const like = known ?? store.create(crypto.randomUUID(), 'ReactionAggregate')
  like.setValue(count ?? Number(like.getValue('count') ?? 0) + (isLiked ? 1 : -1), 'count')
  like.setValue(isLiked, 'me')
  if (known) return
  const emoji = store.create(crypto.randomUUID(), 'Emoji')
  emoji.setValue(LIKE_REACTION_EMOJI, 'name')
  emoji.setValue('', 'id')
  like.setLinkedRecord(emoji, 'emoji')
  post.setLinkedRecords([...reactions, like], 'reactions')
}

/** By post id. Taps on the same post are sent one after the other, so that the last one counts. */
const sending = new Map<string, Promise<unknown>>()

/** Likes a post or takes the like back, which shows at once. If it fails, the old number returns. */
export function likePost(environment: Environment, postId: string, isLiked: boolean): void {
  const show = (store: RecordSourceProxy, count?: number) => showLike(store, postId, isLiked, count)
  const shown = environment.applyUpdate({ storeUpdater: (store) => show(store) })
  const { commit } = isLiked ? AddReactionMutation : RemoveReactionMutation
  const input = {
    quillmarChannelId: '',
    pubnubChannelName: '',
    chatv2MessageId: '',
    entityId: postId,
    entityType: 'post',
    emojiName: LIKE_REACTION_EMOJI,
    emojiId: '',
  }
  const send = async () => {
    const answer = commit(environment, input, show)
    // From here on, the mutation shows it.
    shown.dispose()
    // If only the response was lost, the like counts, and has to show.
    await answer.catch(() => retryOnce(() => fetchReactions(environment, postId))).catch(() => {})
  }
  sending.set(postId, (sending.get(postId) ?? Promise.resolve()).then(send))
}

import { getMapObjectPath } from '../../src/core/navigation/routes/mapObjectPaths'
import { PostVisibility } from '../../src/posts/audience/PostVisibility'
import { findUser } from '../accounts/accounts'
import { requireUser } from '../accounts/requireUser'
import { Refusal } from '../graphql/Refusal'
import { pictureUrl } from '../images/images'
import { findObject } from '../map/objects/findObjects'
import type { MapObject } from '../map/objects/MapObject'
import { ringPhones } from '../notifications/push/ringPhones'
import type { Context, Subject } from '../subject'
import { getPostForCaller } from './getPostForCaller'
import type { Post } from './Post'

/** The game of the posts that name none. */
const GAME = 'MRL'

interface Posts {
  deleted: Set<string>
}

/** Finds the map object of a post, even if the post is gone. Its id is the post's without "-post" at the end. */
const findPostObject = ({ data }: Context, id: string): MapObject | null => {
  const object = id.endsWith('-post') ? findObject(data.mapObjects, id.slice(0, -'-post'.length)) : null
  return object?.post ? object : null
}

/** Finds a post that the caller may see, with its map object. */
function findPost(context: Context, id: string): { post: Post; object: MapObject } | null {
  const object = findPostObject(context, id)
  const post = object && getPostForCaller(context, object)
  return post && { post, object }
}

function getPost(context: Context, id: string) {
  const found = findPost(context, id)
  if (!found) throw new Refusal('There is no such post')
  return found
}

function getOwnPost(context: Context, id: string): Post {
  const { post } = getPost(context, id)
  if (post.authorId !== requireUser(context).id) throw new Refusal('Only its author can change the post')
  return post
}

export function readVisibility(text: string): PostVisibility {
  if (!Object.hasOwn(PostVisibility, text)) throw new Refusal('There is no such audience')
  return text as PostVisibility
}

/**
 * Adds or removes the caller's like, and returns how many there are now. The post's author is told of each person's
 * first one.
 */
export function likePost(context: Context, postId: string, isAdded: boolean): number {
  const { id } = requireUser(context)
  const { post, object } = getPost(context, postId)
  const { likerIds = [], authorId } = post
  const others = likerIds.filter((other) => other !== id)
  post.likerIds = isAdded ? [...others, id] : others
  post.toldLikerIds ??= new Set([authorId, ...likerIds])
  if (isAdded && !post.toldLikerIds.has(id)) {
    post.toldLikerIds.add(id)
    const { lat, lng } = object.place
    const quillmarPayload = getMapObjectPath(lat, lng, object.id, post.game ?? GAME)
    ringPhones(context.data, authorId, { type: 'post_liked', senderId: id, quillmarPayload })
  }
  return post.likerIds.length
}

/** What people have photographed at a place. */
export const posts: Subject<Posts> = {
  createData: () => ({ deleted: new Set() }),
  fields: {
    Query: { postById: (_source, { postId }, context) => findPost(context, postId)?.post ?? null },
    Mutation: {
      updatePost(_source, { input }, context) {
        const post = getOwnPost(context, input.postId)
        post.visibility = readVisibility(input.visibility)
        return { post }
      },
      deletePost(_source, { input }, context) {
        const post = getOwnPost(context, input.postId)
        context.data.posts.deleted.add(post.id)
        return { success: true }
      },
      reportPost(_source, { input }, context) {
        const { id } = requireUser(context)
        // Its author may have deleted it while somebody was writing what is wrong with it.
        const post = findPostObject(context, input.postId)?.post
        return { success: post !== undefined && post.authorId !== id }
      },
    },
    MapObject: {
      post: (object: MapObject, _args, context) => getPostForCaller(context, object),
    },
    Post: {
      photoUrls: ({ photoIds }: Post, _args, context) => photoIds.map((id) => pictureUrl(context, id)),
      author: ({ authorId }: Post, _args, { data }) => findUser(data.accounts, authorId),
      game: ({ game = GAME }: Post) => game,
      visibility: ({ visibility = 'EVERYONE' }: Post) => visibility,
      reactions: ({ likerIds = [] }: Post, _args, { caller }) => [
        { emoji: { name: 'heart' }, count: likerIds.length, me: likerIds.includes(caller?.id ?? '') },
      ],
    },
  },
}

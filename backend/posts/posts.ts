import { PostVisibility } from '../../src/posts/audience/PostVisibility'
import { findUser } from '../accounts/accounts'
import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import { pictureUrl } from '../images/images'
import { findObject } from '../map/objects/findObjects'
import type { Context, Subject } from '../subject'
import type { BackendData } from '../subjects'

export interface Post {
  id: string
  createdAt: string | (() => string)
  photoIds: string[]
  body: string
  authorId: string
  /** Who may see it: EVERYONE unless it says FRIENDS or ONLY_ME. */
  visibility?: PostVisibility
  /** The code of the game that it belongs to: MRL unless it says another. */
  game?: string
}

interface Posts {
  deleted: Set<string>
  /** For each post, who likes it besides the crowd. */
  likes: Map<string, string[]>
}

/** The id of a post on the map is the id of its map object with "-post" at the end. */
function getPost({ mapObjects, posts }: BackendData, id: string): Post {
  const object = id.endsWith('-post') ? findObject(mapObjects, id.slice(0, -'-post'.length)) : null
  if (!object?.post || posts.deleted.has(id)) throw new Refusal('There is no such post')
  return object.post as Post
}

function getOwnPost(context: Context, id: string): Post {
  const post = getPost(context.data, id)
  if (post.authorId !== signedIn(context).id) throw new Refusal('Only its author can change the post')
  return post
}

const isVisibility = (text: string): text is PostVisibility => Object.hasOwn(PostVisibility, text)

/** How many people like a post. It depends on the id alone, so it is always the same. */
const countCrowd = ({ id }: Post): number =>
  [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 40

const describeLikes = ({ data, caller }: Context, post: Post) => {
  const people = data.posts.likes.get(post.id) ?? []
  return { count: countCrowd(post) + people.length, me: people.includes(caller?.id ?? '') }
}

/** Adds or takes away the caller's like, and gives how many there are now. */
export function likePost(context: Context, postId: string, isAdded: boolean): number {
  const { id } = signedIn(context)
  const post = getPost(context.data, postId)
  const others = (context.data.posts.likes.get(postId) ?? []).filter((other) => other !== id)
  context.data.posts.likes.set(postId, isAdded ? [...others, id] : others)
  return describeLikes(context, post).count
}

/** What people have photographed at a place. */
export const posts: Subject<Posts> = {
  createData: () => ({
    deleted: new Set(),
    likes: new Map(),
  }),
  fields: {
    Query: { postById: (_source, { postId }, { data }) => getPost(data, postId) },
    Mutation: {
      updatePost(_source, { input }, context) {
        const post = getOwnPost(context, input.postId)
        if (!isVisibility(input.visibility)) throw new Refusal('There is no such audience')
        post.visibility = input.visibility
        return { post }
      },
      deletePost(_source, { input }, context) {
        const post = getOwnPost(context, input.postId)
        context.data.posts.deleted.add(post.id)
        return { success: true }
      },
      reportPost(_source, { input }, context) {
        return { success: getPost(context.data, input.postId).authorId !== signedIn(context).id }
      },
    },
    MapObject: {
      post: ({ post }: { post?: Post }, _args, { data }) =>
        post && !data.posts.deleted.has(post.id) ? post : null,
    },
    Post: {
      photoUrls: ({ photoIds }: Post, _args, context) => photoIds.map((id) => pictureUrl(context, id)),
      author: ({ authorId }: Post, _args, { data }) => findUser(data.accounts, authorId),
      game: ({ game = 'MRL' }: Post) => game,
      visibility: ({ visibility = 'EVERYONE' }: Post) => visibility,
      reactions: (post: Post, _args, context) => [
        { emoji: { name: 'heart' }, ...describeLikes(context, post) },
      ],
    },
  },
}

import { findUser } from '../accounts/accounts'
import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import { pictureUrl } from '../images/images'
import { findObject } from '../map/objects/findObjects'
import type { Subject } from '../subject'
import type { BackendData } from '../subjects'

export interface Post {
  id: string
  createdAt: string | (() => string)
  photoIds: string[]
  body: string
  authorId: string
}

interface Posts {
  deleted: Set<string>
}

/** The id of a post on the map is the id of its map object with "-post" at the end. */
function getPost({ mapObjects, posts }: BackendData, id: string): Post {
  const object = id.endsWith('-post') ? findObject(mapObjects, id.slice(0, -'-post'.length)) : null
  if (!object?.post || posts.deleted.has(id)) throw new Refusal('There is no such post')
  return object.post as Post
}

/** How many people like a post. It depends on the id alone, so it is always the same. */
const countLikes = ({ id }: Post): number =>
  [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 40

/** What people have photographed at a place. */
export const posts: Subject<Posts> = {
  createData: () => ({ deleted: new Set() }),
  fields: {
    Query: { postById: (_source, { postId }, { data }) => getPost(data, postId) },
    Mutation: {
      deletePost(_source, { input }, context) {
        const post = getPost(context.data, input.postId)
        if (post.authorId !== signedIn(context).id) throw new Refusal('Only its author can delete the post')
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
      game: () => 'MRL',
      reactions: (post: Post) => [{ emoji: { name: 'heart' }, count: countLikes(post), me: false }],
    },
  },
}

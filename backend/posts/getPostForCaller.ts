import type { MapObject } from '../map/objects/MapObject'
import type { Context } from '../subject'
import { isFriend } from '../users/friends/isFriend'
import type { Post } from './Post'

const DAY_MS = 24 * 60 * 60 * 1000

const getAge = ({ createdAt }: Post) =>
  Date.now() - Date.parse(typeof createdAt === 'string' ? createdAt : createdAt())

/**
 * The post of an object on the map, if an answer to the caller may hold it. It is there for a day. Until moderation has
 * checked it, and if it is for nobody else, only its author sees it.
 */
export function getPostForCaller({ data, caller }: Context, { isHidden, post }: MapObject): Post | null {
  if (!post || data.posts.deleted.has(post.id) || getAge(post) >= DAY_MS) return null
  const { authorId, visibility = 'EVERYONE' } = post
  const isForOthers =
    !isHidden &&
    (visibility === 'EVERYONE' ||
      (visibility === 'FRIENDS' && caller !== null && isFriend(data, authorId, caller.id)))
  return isForOthers || authorId === caller?.id ? post : null
}

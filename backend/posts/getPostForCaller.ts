import type { MapObject } from '../map/objects/MapObject'
import type { Context } from '../subject'
import { hasBlocked } from '../users/blocks/hasBlocked'
import { isFriend } from '../users/friends/isFriend'
import type { Post } from './Post'

const DAY_MS = 24 * 60 * 60 * 1000

const getAge = ({ createdAt }: Post) =>
  Date.now() - Date.parse(typeof createdAt === 'string' ? createdAt : createdAt())

/**
 * The post of an object on the map, if the caller may see it. Posts last a day. Only their authors see those that
 * moderation has not checked yet, and those that are for nobody else.
 */
export function getPostForCaller({ data, caller }: Context, { isHidden, post }: MapObject): Post | null {
  if (!post || data.posts.deleted.has(post.id) || getAge(post) >= DAY_MS) return null
  const { authorId, visibility = 'EVERYONE' } = post
  const isForOthers =
    !isHidden &&
    !(caller && hasBlocked(data, authorId, caller.id)) &&
    (visibility === 'EVERYONE' ||
      (visibility === 'FRIENDS' && caller !== null && isFriend(data, authorId, caller.id)))
  return isForOthers || authorId === caller?.id ? post : null
}

import type { MapObject } from '../map/objects/MapObject'
import type { Context } from '../subject'
import { isFriend } from '../users/friends/invitations'
import type { Post } from './posts'

const DAY_MS = 24 * 60 * 60 * 1000

const getAge = ({ createdAt }: Post) =>
  Date.now() - Date.parse(typeof createdAt === 'string' ? createdAt : createdAt())

/**
 * Whether an answer to the caller may hold a post. It is on the map for a day. Until moderation has checked it, and if
 * it is for nobody else, only its author sees it.
 */
export function isPostForCaller({ data, caller }: Context, { isHidden, post }: MapObject): boolean {
  const { id, authorId, visibility = 'EVERYONE' } = post as Post
  if (data.posts.deleted.has(id) || getAge(post as Post) >= DAY_MS) return false
  if (authorId === caller?.id) return true
  if (isHidden || visibility === 'ONLY_ME') return false
  return visibility === 'EVERYONE' || (caller !== null && isFriend(data, authorId, caller.id))
}

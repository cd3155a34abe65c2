import type { BackendData } from '../subjects'
import type { Person } from './people'

const MOST = 50

/** Finds people by a part of their names. Those who have blocked the caller stay out of sight. */
export function searchUsers({ accounts, blocks }: BackendData, me: Person, text: string): Person[] {
  const wanted = text.trim().toLowerCase().replace(/^@/, '')
  if (!wanted) return []
  return [...accounts.people, ...accounts.crowd]
    .filter(({ displayName, username }) => `${displayName}\n${username}`.toLowerCase().includes(wanted))
    .filter(({ id }) => !blocks.get(id).blockedIds.includes(me.id))
    .slice(0, MOST)
}

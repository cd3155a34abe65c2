import type { BackendData } from '../subjects'
import { hasBlocked } from '../users/blocks/hasBlocked'
import type { Person } from './people'

const MOST = 50

/** Finds people by part of their names, except those who have blocked the caller. */
export function searchUsers(data: BackendData, me: Person, text: string): Person[] {
  const { people, crowd } = data.accounts
  const wanted = text.trim().toLowerCase().replace(/^@/, '')
  if (!wanted) return []
  return [...people, ...crowd]
    .filter(({ displayName, username }) => `${displayName}\n${username}`.toLowerCase().includes(wanted))
    .filter(({ id }) => !hasBlocked(data, id, me.id))
    .slice(0, MOST)
}

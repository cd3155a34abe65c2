import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { Refusal } from '../graphql/Refusal'
import { findObject } from '../map/objects/findObjects'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import { type Club, getClubPermissions } from './Club'

/** The id of a club on the map is the id of its map object with "-club" at the end. */
export function findClub({ clubs, mapObjects }: BackendData, id: string | null | undefined): Club | null {
  const known = clubs.find((club) => club.id === id)
  if (known || !id?.endsWith('-club')) return known ?? null
  return (findObject(mapObjects, id.slice(0, -'-club'.length))?.club as Club | undefined) ?? null
}

/** Whether a person may know of a club. Only members and super admins know of a private one. */
export function canSeeClub({ isPrivate, hasLegalHold, memberIds }: Club, person: Person | null): boolean {
  if (person?.isSuperAdmin) return true
  return !hasLegalHold && (!isPrivate || memberIds.includes(person?.id ?? ''))
}

/**
 * Whether a person may know who is in a club, and what is written and planned there. People whom it has banned may only
 * know its name.
 */
export const canLookInto = (club: Club, person: Person | null): boolean =>
  canSeeClub(club, person) && !club.bannedIds.includes(person?.id ?? '')

/** Null if there is no such club, or if the caller may not know of it. */
export function findVisibleClub({ data, caller }: Context, id: string | null | undefined): Club | null {
  const club = findClub(data, id)
  return club && canSeeClub(club, caller) ? club : null
}

/** Null for people whom the club has banned, too. */
export function findOpenClub(context: Context, id: string | null | undefined): Club | null {
  const club = findClub(context.data, id)
  return club && canLookInto(club, context.caller) ? club : null
}

export function getClub(context: Context, id: string): Club {
  const club = findVisibleClub(context, id)
  if (!club) throw new Refusal('There is no such club')
  return club
}

/** A club in which the caller has a permission. */
export function getManagedClub(context: Context, id: string, permission: string, refusal: string): Club {
  const club = getClub(context, id)
  if (!getClubPermissions(club, requireUser(context).id).includes(permission)) throw new Refusal(refusal)
  return club
}

export function getClubOfMember(context: Context, id: string): Club {
  const club = getClub(context, id)
  if (!club.memberIds.includes(requireUser(context).id)) throw new Refusal('You are not in this group')
  return club
}

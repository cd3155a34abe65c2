import { uniq } from 'es-toolkit'
import { findUser } from '../accounts/accounts'
import { getMultitude } from '../accounts/multitude'
import type { Person } from '../accounts/people'
import { createSeededChoices } from '../images/createSeededChoices'
import { endLostShares } from '../location/sharing/sharing'
import type { BackendData } from '../subjects'
import { type Club, getClubRank } from './Club'

/** The members of a club, those with a role first. The largest clubs have more than there are people. */
export function findMembers(club: Club, { accounts }: BackendData): Person[] {
  const { id, memberIds, bannedIds, otherMembers } = club
  const { crowd } = accounts
  const start = Math.floor(createSeededChoices(id).between(0, crowd.length))
  const pool = [...crowd.slice(start), ...crowd.slice(0, start)]
  if (otherMembers > crowd.length) pool.push(...getMultitude())
  const known = memberIds.flatMap((memberId) => findUser(accounts, memberId) ?? [])
  const others = pool
    .filter((person) => !memberIds.includes(person.id) && !bannedIds.includes(person.id))
    .slice(0, otherMembers)
  return uniq([...known.sort((a, b) => getClubRank(club, a.id) - getClubRank(club, b.id)), ...others])
}

export const countMembers = ({ memberIds, otherMembers }: Club): number => memberIds.length + otherMembers

/** Only people from the crowd can be in a club that doesn't list them. */
export const isMember = (club: Club, personId: string, data: BackendData): boolean =>
  club.memberIds.includes(personId) ||
  (!data.accounts.people.some(({ id }) => id === personId) &&
    findMembers(club, data).some(({ id }) => id === personId))

export function removeMember(club: Club, personId: string, data: BackendData): void {
  if (club.memberIds.includes(personId)) club.memberIds = club.memberIds.filter((id) => id !== personId)
  else club.otherMembers--
  club.roles.delete(personId)
  endLostShares(data)
}

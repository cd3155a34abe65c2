import { uniqBy } from 'es-toolkit'

interface Blocks {
  readonly isBlocked: boolean
  readonly amIBlocked: boolean
}

/** Whether one of two people has blocked the other. They don't see each other where people are chosen. */
export const isHidden = ({ isBlocked, amIBlocked }: Blocks): boolean => isBlocked || amIBlocked

/** Lists everybody once. The creator and the current user are never left out. */
export const orderMembers = <Person extends { readonly id: string }>(
  creator: Person | null | undefined,
  me: Person | null | undefined,
  others: readonly (Person & Blocks)[],
  filterOutBlockedUsers: boolean,
): Person[] => {
  const shown = filterOutBlockedUsers ? others.filter((member) => !isHidden(member)) : others
  return uniqBy(
    [creator, me, ...shown].filter((person) => person != null),
    ({ id }) => id,
  )
}

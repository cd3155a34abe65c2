import { uniqBy } from 'es-toolkit'

interface Blocks {
  readonly isBlocked: boolean
  readonly amIBlocked: boolean
}

/** People don't see each other in lists if one of them has blocked the other. */
export const isHidden = ({ isBlocked, amIBlocked }: Blocks): boolean => isBlocked || amIBlocked

/** Lists everybody once. The creator and the current user show even if one has blocked the other. */
export const orderMembers = <Person extends { readonly id: string }>(
  creator: Person | null | undefined,
  me: Person | null | undefined,
  others: readonly (Person & Blocks)[],
): Person[] =>
  uniqBy(
    [creator, me, ...others.filter((member) => !isHidden(member))].filter((person) => person != null),
    ({ id }) => id,
  )

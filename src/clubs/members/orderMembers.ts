import { uniqBy } from 'es-toolkit'

interface Blocks {
  readonly isBlocked: boolean
  readonly amIBlocked: boolean
}

/** For lists in which nobody meets somebody whom they have blocked, or who has blocked them. */
export const isHidden = ({ isBlocked, amIBlocked }: Blocks): boolean => isBlocked || amIBlocked

/** Each one once. The first two always show. */
export const orderMembers = <Person extends { readonly id: string }>(
  creator: Person | null | undefined,
  me: Person | null | undefined,
  others: readonly (Person & Blocks)[],
): Person[] =>
  uniqBy(
    [creator, me, ...others.filter((member) => !isHidden(member))].filter((person) => person != null),
    ({ id }) => id,
  )

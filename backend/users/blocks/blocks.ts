import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { ByPerson } from '../../ByPerson'
import type { Subject } from '../../subject'

export interface Blocks {
  /** Whom the person has blocked. */
  blockedIds: string[]
}

/** Which people have blocked each other. */
export const blocks: Subject<ByPerson<Blocks>> = {
  createData: () => new ByPerson<Blocks>(() => ({ blockedIds: [] })),
  fields: {
    User: {
      isBlocked: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && data.blocks.get(caller.id).blockedIds.includes(id),
      amIBlocked: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && data.blocks.get(id).blockedIds.includes(caller.id),
      blockedUsers: (person: Person, _args, { data, caller }) =>
        person === caller
          ? data.blocks.get(person.id).blockedIds.flatMap((id) => findUser(data.accounts, id) ?? [])
          : [],
      blockedByUsers: (person: Person, _args, { data, caller }) =>
        person === caller
          ? [...data.blocks]
              .filter(([, { blockedIds }]) => blockedIds.includes(person.id))
              .flatMap(([id]) => findUser(data.accounts, id) ?? [])
          : [],
    },
  },
}

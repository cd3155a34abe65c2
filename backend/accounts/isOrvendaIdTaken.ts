import type { Accounts } from './accounts'
import type { Person } from './people'

/** Whether somebody else has the id, whatever its case. */
export const isOrvendaIdTaken = ({ people, crowd }: Accounts, owner: Person, orvendaId: string): boolean =>
  [...people, ...crowd].some(
    (person) => person !== owner && person.username.toLowerCase() === orvendaId.toLowerCase(),
  )

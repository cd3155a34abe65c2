import type { Subject } from '../subject'
import { createPeople, type Person } from './people'

export interface Session {
  person: Person
  sessionToken: string
  /** Empty for sessions that need no CSRF header. */
  csrfToken: string
}

interface Accounts {
  people: Person[]
  sessions: Session[]
}

export const accounts: Subject<Accounts> = {
  createData: () => ({ people: createPeople(), sessions: [] }),
  fields: {
    Query: { me: (_source, _args, { caller }) => caller },
  },
}

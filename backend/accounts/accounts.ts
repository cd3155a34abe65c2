import type { Subject } from '../subject'
import { createPeople, type Person } from './people'
import { postFields } from './removedPosts'
import type { Session } from './sessions'
import { signInRoutes } from './sign-in/signInRoutes'

export interface Accounts {
  people: Person[]
  sessions: Session[]
}

export const accounts: Subject<Accounts> = {
  createData: () => ({ people: createPeople(), sessions: [] }),
  fields: {
    Query: { me: (_source, _args, { caller }) => caller },
    Post: postFields,
  },
  routes: signInRoutes,
}

import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'
import { createCrowd } from './crowd'
import { createPeople, type Person } from './people'
import { searchUsers } from './searchUsers'
import type { Session } from './sessions'
import { signInRoutes } from './sign-in/signInRoutes'
import { signedIn } from './signedIn'

export interface Accounts {
  people: Person[]
  /** People who never sign in: they fill meetups, clubs and comment threads. */
  crowd: Person[]
  sessions: Session[]
}

/** Finds a person, who may also be one of the crowd. */
export const findUser = ({ people, crowd }: Accounts, id: string | null): Person | null =>
  [...people, ...crowd].find((person) => person.id === id) ?? null

export const accounts: Subject<Accounts> = {
  createData: () => ({ people: createPeople(), crowd: createCrowd(), sessions: [] }),
  fields: {
    Query: {
      me: (_source, _args, { caller }) => caller,
      userById: (_source, { id }, context) => {
        signedIn(context)
        return findUser(context.data.accounts, id)
      },
      users: (_source, { username }, context) => searchUsers(context.data, signedIn(context), username),
    },
    Mutation: {
      updateInteractionHistory(_source, { input }, context) {
        const me = signedIn(context)
        me.interactionHistory = { ...me.interactionHistory, ...input.interactionHistoryUpdate }
        return { me }
      },
    },
    User: {
      avatarUrl: ({ portrait }: Person, _args, context) => pictureUrl(context, portrait),
    },
  },
  routes: signInRoutes,
}

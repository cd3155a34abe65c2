import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'
import { createPeople, type Person } from './people'
import { postFields } from './removedPosts'
import type { Session } from './sessions'
import { signInRoutes } from './sign-in/signInRoutes'
import { signedIn } from './signedIn'

export interface Accounts {
  people: Person[]
  sessions: Session[]
}

export const accounts: Subject<Accounts> = {
  createData: () => ({ people: createPeople(), sessions: [] }),
  fields: {
    Query: { me: (_source, _args, { caller }) => caller },
    Mutation: {
      updateInteractionHistory(_source, { input }, context) {
        const me = signedIn(context)
        me.interactionHistory = { ...me.interactionHistory, ...input.interactionHistoryUpdate }
        return { me }
      },
    },
    User: {
      avatarUrl: ({ id }: Person, _args, context) => pictureUrl(context, `people/${id}`),
    },
    Post: postFields,
  },
  routes: signInRoutes,
}

import type { Subject } from '../../subject'
import { signedIn } from '../signedIn'

/** The ids of people who have asked for it and have yet to answer the e-mail. */
export const accountDeletion: Subject<Set<string>> = {
  createData: () => new Set(),
  fields: {
    Mutation: {
      deleteCurrentUser(_source, _args, context) {
        context.data.accountDeletion.add(signedIn(context).id)
        return { success: true }
      },
    },
  },
}

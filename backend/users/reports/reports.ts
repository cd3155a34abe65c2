import { findUser } from '../../accounts/accounts'
import { signedIn } from '../../accounts/signedIn'
import type { Subject } from '../../subject'

/** What people report about each other. */
export const reports: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      reportUser(_source, { input: { userId } }, context) {
        const user = findUser(context.data.accounts, userId)
        return { success: user !== null && user !== signedIn(context) }
      },
    },
  },
}

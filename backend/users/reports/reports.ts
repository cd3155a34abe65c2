import { findUser } from '../../accounts/accounts'
import { requireUser } from '../../accounts/requireUser'
import type { Subject } from '../../subject'

/** What people report about each other. */
export const reports: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      reportUser(_source, { input: { userId } }, context) {
        const user = findUser(context.data.accounts, userId)
        return { success: user !== null && user !== requireUser(context) }
      },
    },
  },
}

import type { Subject } from '../../subject'
import { requireUser } from '../requireUser'

/** The ids of people who have asked to delete their account, but have not confirmed it by e-mail yet. */
export const accountDeletion: Subject<Set<string>> = {
  createData: () => new Set(),
  fields: {
    Mutation: {
      deleteCurrentUser(_source, _args, context) {
        context.data.accountDeletion.add(requireUser(context).id)
        return { success: true }
      },
    },
  },
}

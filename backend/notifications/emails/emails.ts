import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { ByPerson } from '../../ByPerson'
import type { Subject } from '../../subject'

/** What people want to be told by email. */
export const emails: Subject<ByPerson<{ marketingEmails: boolean }>> = {
  createData: () => new ByPerson(() => ({ marketingEmails: false })),
  fields: {
    User: {
      emailSettings: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? data.emails.get(id) : null,
    },
    Mutation: {
      updateUserEmailSettings(_source, { input }, context) {
        const me = requireUser(context)
        context.data.emails.get(me.id).marketingEmails = input.marketingEmails
        return { user: me }
      },
    },
  },
}

import type { Person } from '../../accounts/people'
import { signedIn } from '../../accounts/signedIn'
import type { Subject } from '../../subject'

/** Those who want news by email, by their ids. */
export const emails: Subject<Set<string>> = {
  createData: () => new Set(),
  fields: {
    User: {
      emailSettings: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? { marketingEmails: data.emails.has(id) } : null,
    },
    Mutation: {
      updateUserEmailSettings(_source, { input }, context) {
        const me = signedIn(context)
        if (input.marketingEmails) context.data.emails.add(me.id)
        else context.data.emails.delete(me.id)
        return { user: me }
      },
    },
  },
}

import type { Subject } from '../../subject'
import { checkOrvendaId } from '../checkOrvendaId'
import { signedIn } from '../signedIn'

/** What a newcomer goes through before the app opens. */
export const accountSetup: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      setOrvendaId(_source, { input: { orvendaId } }, context) {
        const me = signedIn(context)
        checkOrvendaId(context.data.accounts, me, orvendaId)
        // People without another name are called by their id.
        if (me.displayName === me.username) me.displayName = orvendaId
        me.username = orvendaId
        me.hasSetOrvendaId = true
        return { me }
      },
      markNuxShown(_source, _args, context) {
        const me = signedIn(context)
        me.shouldShowNux = false
        return { me }
      },
    },
  },
}

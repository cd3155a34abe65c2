import type { Subject } from '../../subject'
import { checkOrvendaId } from '../checkOrvendaId'
import { requireUser } from '../requireUser'

/** What a newcomer goes through before the app opens. */
export const accountSetup: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      setOrvendaId(_source, { input: { orvendaId } }, context) {
        const me = requireUser(context)
        checkOrvendaId(context.data.accounts, me, orvendaId)
        // People without another name are called by their id.
        if (me.displayName === me.username) me.displayName = orvendaId
        me.username = orvendaId
        me.hasSetOrvendaId = true
        return { me }
      },
      markNuxShown(_source, _args, context) {
        const me = requireUser(context)
        me.shouldShowNux = false
        return { me }
      },
    },
  },
}

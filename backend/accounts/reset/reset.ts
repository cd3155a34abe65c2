import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { Refusal } from '../../graphql/Refusal'
import { isInappropriate } from '../../isInappropriate'
import type { Context, Subject } from '../../subject'
import { checkOrvendaId } from '../checkOrvendaId'
import type { Person } from '../people'
import { requireUser } from '../requireUser'
import type { ResetData } from './ResetData'

type ResetPerson = Person & { resetData: ResetData }

function getResetPerson(context: Context): ResetPerson {
  const me = requireUser(context)
  if (!me.resetData) throw new Refusal('Nothing of yours was reset')
  return me as ResetPerson
}

function checkDisplayName({ displayName, resetData }: ResetPerson, name: string): void {
  const isLost = name === displayName && !resetData.displayName.isValid
  if (!name.trim() || isInappropriate(name) || isLost) {
    throw new Refusal('The name can’t be used', { code: GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1014 })
  }
}

/** Lets people replace an id or a name that moderation has taken from them. */
export const accountReset: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      updateUserForAccountReset(_source, { input }, context) {
        const me = getResetPerson(context)
        if (me.hasAcknowledgedReset) throw new Refusal('Names change elsewhere, once the reset is over')
        checkOrvendaId(context.data.accounts, me, input.orvendaId)
        checkDisplayName(me, input.displayName)
        me.username = input.orvendaId
        me.displayName = input.displayName
        me.resetData.displayName = { isAbuse: false, isValid: true }
        return { me }
      },
      updateAcknowledgedReset(_source, { input }, context) {
        const me = getResetPerson(context)
        const { orvendaId, displayName } = me.resetData
        orvendaId.hasAcknowledged ||= input.isOrvendaId
        const isIdSettled = !orvendaId.isReset || orvendaId.hasAcknowledged
        // A display name that can't be used has to be replaced. Acknowledging it isn't enough.
        me.hasAcknowledgedReset = isIdSettled && input.isDisplayName && displayName.isValid
        return { success: true }
      },
    },
  },
}

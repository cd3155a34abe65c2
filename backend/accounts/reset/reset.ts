import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { Refusal } from '../../graphql/Refusal'
import { isInappropriate } from '../../meetups/changes'
import type { Context, Subject } from '../../subject'
import { isOrvendaIdTaken } from '../isOrvendaIdTaken'
import type { Person } from '../people'
import { signedIn } from '../signedIn'
import type { ResetData } from './ResetData'

const {
  ORVENDA_ID_INVALID_1010,
  ORVENDA_ID_UNAVAILABLE,
  ORVENDA_ID_INVALID_1012,
  ORVENDA_ID_INVALID_1013,
  ORVENDA_ID_INAPPROPRIATE_1014,
} = GraphQLErrorCode

type ResetPerson = Person & { resetData: ResetData }

function getResetPerson(context: Context): ResetPerson {
  const me = signedIn(context)
  if (!me.resetData) throw new Refusal('Nothing of yours was reset')
  return me as ResetPerson
}

function checkNames(context: Context, me: ResetPerson, id: string, name: string) {
  const isSameName = name === me.displayName
  const faults: [boolean, number][] = [
    [id.length < 3 || id.length > 15, ORVENDA_ID_INVALID_1010],
    [/\s/.test(id), ORVENDA_ID_INVALID_1013],
    [!/^[\p{L}\p{N}]+$/u.test(id), ORVENDA_ID_INVALID_1012],
    [isOrvendaIdTaken(context.data.accounts, me, id), ORVENDA_ID_UNAVAILABLE],
    [isInappropriate(id), ORVENDA_ID_INAPPROPRIATE_1014],
    [!name.trim() || isInappropriate(name), ORVENDA_ID_INAPPROPRIATE_1014],
    [isSameName && !me.resetData.displayName.isValid, ORVENDA_ID_INAPPROPRIATE_1014],
  ]
  const code = faults.find(([isFault]) => isFault)?.[1]
  if (code) throw new Refusal('The names can’t be used', { code })
}

/** Lets people replace an id or a name that moderation has taken from them. */
export const accountReset: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      updateUserForAccountReset(_source, { input }, context) {
        const me = getResetPerson(context)
        if (me.hasAcknowledgedReset) throw new Refusal('Names change elsewhere, once the reset is over')
        checkNames(context, me, input.orvendaId, input.displayName)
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
        // A name that can't be used is not settled by being seen.
        me.hasAcknowledgedReset = isIdSettled && input.isDisplayName && displayName.isValid
        return { success: true }
      },
    },
  },
}

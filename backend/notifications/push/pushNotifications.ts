import type {
  RegisterFcmTokenInput,
  TrackClientPushNotificationActionInput,
  UnregisterFcmTokenInput,
} from '../../__generated__/arguments'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { ByPerson } from '../../ByPerson'
import { Refusal } from '../../graphql/Refusal'
import type { Context, Subject } from '../../subject'
import type { Ring } from './ringPhones'

interface PushNotifications {
  /** The tokens of people's phones. */
  tokens: ByPerson<Set<string>>
  /** What people's phones were notified of, oldest first. */
  rung: ({ personId: string } & Ring)[]
  /** The notifications that people have opened, oldest first. */
  taps: { personId: string; notificationType: string }[]
}

/** The caller and the tokens of their phones. */
function getPhones(
  context: Context,
  { fcmToken, game, os }: RegisterFcmTokenInput | UnregisterFcmTokenInput,
) {
  const user = requireUser(context)
  if (!fcmToken) throw new Refusal('The token is missing')
  if (game !== 'quillmar' || !['ios', 'android'].includes(os))
    throw new Refusal('No such app can be notified')
  return { user, phones: context.data.pushNotifications.tokens.get(user.id) }
}

/** The phones to notify, and the notifications that were opened there. */
export const pushNotifications: Subject<PushNotifications> = {
  createData: () => ({ tokens: new ByPerson(() => new Set()), rung: [], taps: [] }),
  fields: {
    User: {
      fcmTokens: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? [...data.pushNotifications.tokens.get(id)] : null,
    },
    Mutation: {
      registerFcmToken(_source, { input }: { input: RegisterFcmTokenInput }, context) {
        const { user, phones } = getPhones(context, input)
        // The person who used the phone before may have had no network, or no session, to sign out with.
        for (const others of context.data.pushNotifications.tokens.values()) others.delete(input.fcmToken)
        phones.add(input.fcmToken)
        return { user }
      },
      unregisterFcmToken(_source, { input }: { input: UnregisterFcmTokenInput }, context) {
        const { user, phones } = getPhones(context, input)
        phones.delete(input.fcmToken)
        return { user }
      },
      trackClientPushNotificationAction(
        _source,
        { input }: { input: TrackClientPushNotificationActionInput },
        context,
      ) {
        const { notificationType } = input
        context.data.pushNotifications.taps.push({ personId: requireUser(context).id, notificationType })
        return { success: true }
      },
    },
  },
}

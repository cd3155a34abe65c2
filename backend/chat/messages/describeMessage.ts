import { findUser } from '../../accounts/accounts'
import { pictureUrl } from '../../images/images'
import type { Context } from '../../subject'
import type { StoredMessage } from './StoredMessage'

/** The sender as the account has them, whatever the message says. */
export function describeSender(context: Context, { senderId, senderName = '' }: StoredMessage) {
  const user = findUser(context.data.accounts, senderId)
  return {
    senderId,
    name: user?.displayName ?? senderName,
    avatar: user && pictureUrl(context, user.portrait),
    user,
  }
}

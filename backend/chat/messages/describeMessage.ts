import { findUser } from '../../accounts/accounts'
import { pictureUrl } from '../../images/images'
import type { Context } from '../../subject'
import type { StoredMessage } from './StoredMessage'

/** Describes the sender as their account does, whatever the message says. */
export function describeSender(context: Context, { senderId, senderName = '' }: StoredMessage) {
  const user = findUser(context.data.accounts, senderId)
  return {
    senderId,
    name: user?.displayName ?? senderName,
    avatar: user && pictureUrl(context, user.portrait),
    user,
  }
}

/** Made-up messages are older than the first request, so their pictures' addresses lack the origin. */
export function describePictures({ origin }: Context, { attachments, metadata }: StoredMessage) {
  const complete = (url: string) => (url.startsWith('/') ? origin + url : url)
  const { stickerUrl } = metadata
  return {
    attachments: attachments.map((attachment) => ({ ...attachment, url: complete(attachment.url) })),
    metadata: typeof stickerUrl === 'string' ? { ...metadata, stickerUrl: complete(stickerUrl) } : metadata,
  }
}

import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Channel } from './chat'

/** A conversation or a club's text channel. Throws unless the caller is in it. */
export function getMyChannel(context: Context, id: string): Channel {
  const { chat, clubs } = context.data
  const { id: myId } = signedIn(context)
  const channel = [...chat.channels, ...clubs.flatMap(({ channels }) => channels)].find(
    (channel) => channel.id === id,
  )
  if (!channel?.memberIds.includes(myId)) throw new Refusal('You are not in this conversation')
  return channel
}

import { signedIn } from '../accounts/signedIn'
import { canReadChannels } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Channel } from './chat'

/** A conversation or a club's text channel. Throws unless the caller may read it. */
export function getMyChannel(context: Context, id: string): Channel {
  const { chat, clubs } = context.data
  const me = signedIn(context)
  const channel = [...chat.channels, ...clubs.flatMap(({ channels }) => channels)].find(
    (channel) => channel.id === id,
  )
  const isOpen = channel?.club ? canReadChannels(channel.club, me) : channel?.memberIds.includes(me.id)
  if (!channel || !isOpen) throw new Refusal('You are not in this conversation')
  return channel
}
